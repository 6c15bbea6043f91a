/** The statuses in the order of the legend. */
export const STATUSES = [
  { status: 'ClosedInTime', color: '#4D98E4', label: 'CLOSED IN TIME' },
  { status: 'ClosedInUnknown', color: '#59838B', label: 'CLOSED IN UNKNOWN' },
  { status: 'ClosedNotInTime', color: '#FCBD24', label: 'CLOSED NOT IN TIME' },
  { status: 'OpenBetween4560Days', color: '#FF7F50', label: 'OPEN 45-60 DAYS' },
  { status: 'OpenBelow30Days', color: '#CD5C5C', label: 'OPEN <30 DAYS' },
  { status: 'OpenAfter60Days', color: '#7B68EE', label: 'OPEN >60 DAYS' },
] as const;

/** The percentage of the orders that have this status. */
export interface Share {
  readonly status: string;
  readonly value: number;
}

const OTHER = '#7B7FEC';
const known = (share: Share) => STATUSES.find(({ status }) => status === share.status);

export const colorOf = (share: Share): string => known(share)?.color ?? OTHER;
/** Screen readers say this in place of the colours. */
export const inWords = (share: Share): string => `${known(share)?.label ?? share.status} ${share.value}%`;

/** What became of the orders of one month. */
export interface OpenOrderPeriod {
  readonly period: string;
  readonly regions: Readonly<Record<'AMER' | 'APAC' | 'EMEA', readonly Share[]>>;
}

/** An order that is neither closed in time nor open was closed late. */
const shares = (inTime: number, open = 0): readonly Share[] =>
  [
    { status: 'ClosedInTime', value: inTime },
    { status: 'OpenAfter60Days', value: open },
    { status: 'ClosedNotInTime', value: 100 - inTime - open },
  ].filter(({ value }) => value > 0);

/** Samples, for as long as no service has the figures. */
export const PERIODS: readonly OpenOrderPeriod[] = [
  { period: '16 08 (AUG)', regions: { AMER: shares(3), APAC: shares(5), EMEA: shares(10) } },
  { period: '16 09 (SEP)', regions: { AMER: shares(3), APAC: shares(5), EMEA: shares(8) } },
  { period: '16 10 (OCT)', regions: { AMER: shares(6), APAC: shares(2), EMEA: shares(9) } },
  { period: '16 11 (NOV)', regions: { AMER: shares(4), APAC: shares(1), EMEA: shares(3) } },
  { period: '16 12 (DEC)', regions: { AMER: shares(8), APAC: shares(3), EMEA: shares(3) } },
  { period: '17 01 (JAN)', regions: { AMER: shares(5), APAC: shares(8), EMEA: shares(3) } },
  { period: '17 02 (FEB)', regions: { AMER: shares(10, 20), APAC: shares(8, 2), EMEA: shares(5, 3) } },
  { period: '17 03 (MAR)', regions: { AMER: shares(0, 100), APAC: shares(8, 2), EMEA: shares(0, 100) } },
  { period: '17 04 (APR)', regions: { AMER: shares(0, 100), APAC: shares(20, 20), EMEA: shares(10, 20) } },
];
