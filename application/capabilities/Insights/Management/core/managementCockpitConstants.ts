/** The province choice that filters nothing. */
export const HW_REPL_HIST_PROVINCES_ALL = 'All';

/** The customer whose returns can be narrowed down to a province, as the reporting service spells its name. */
export const CHINA_MOBILE = 'VERAR IZUZOR';

/** The category under which the use of the reports is counted. */
export const INSIGHTS_EVENT_CATEGORY = 'Insights';

export const STATUS_NOT_FAULT_FOUND = 'No Fault Found';
export const STATUS_SCRAP = 'Scrap';
export const STATUS_NO_INFO = 'No Info';
export const STATUS_REPAIRED = 'Repaired';
