/** With this choice of province, the search finds all of them. */
export const HW_REPL_HIST_PROVINCES_ALL = 'All';

/** Only this customer's returns can be filtered by province. The reporting service spells the name like this. */
export const CHINA_MOBILE = 'VERAR IZUZOR';

/** The use of the reports is counted under this category. */
export const INSIGHTS_EVENT_CATEGORY = 'Insights';

export const STATUS_NOT_FAULT_FOUND = 'No Fault Found';
export const STATUS_SCRAP = 'Scrap';
export const STATUS_NO_INFO = 'No Info';
export const STATUS_REPAIRED = 'Repaired';
