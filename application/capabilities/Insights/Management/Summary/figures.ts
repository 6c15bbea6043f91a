export type Trend = 'higher' | 'same' | 'lower';

/** A key figure with its value and trend in each region. */
export interface SummaryKpi {
  readonly name: string;
  /** How many decimals the value is shown with. */
  readonly digits: number;
  readonly regions: Readonly<Record<'APAC' | 'AMER' | 'EMEA', readonly [value: number, trend: Trend]>>;
}

/** Samples, for as long as no service has the figures. */
export const FIGURES: readonly SummaryKpi[] = [
  {
    name: 'Number of open RMA/LINES',
    digits: 0,
    regions: { APAC: [100, 'same'], AMER: [150, 'higher'], EMEA: [175, 'lower'] },
  },
  {
    name: 'Number of RMA/LINEs to be shipped today',
    digits: 0,
    regions: { APAC: [12, 'higher'], AMER: [75, 'higher'], EMEA: [40, 'higher'] },
  },
  {
    name: 'Number of delayed RMA/LINES',
    digits: 0,
    regions: { APAC: [0, 'lower'], AMER: [5, 'same'], EMEA: [14, 'higher'] },
  },
  {
    name: 'RMA/Parts with no stock available',
    digits: 0,
    regions: { APAC: [0, 'lower'], AMER: [5, 'higher'], EMEA: [30, 'higher'] },
  },
  {
    name: 'Number of Open returns (parts)',
    digits: 0,
    regions: { APAC: [20, 'same'], AMER: [12, 'higher'], EMEA: [35, 'same'] },
  },
  {
    name: 'RMA created by Wexa User/ WexaX User/ Automatic RMA',
    digits: 0,
    regions: { APAC: [200, 'higher'], AMER: [100, 'higher'], EMEA: [150, 'higher'] },
  },
  {
    name: 'VRDM Delivered Volume (existing report in Wexa)',
    digits: 0,
    regions: { APAC: [50, 'same'], AMER: [40, 'higher'], EMEA: [30, 'higher'] },
  },
  {
    name: 'Kelt Delivery Precision (existing report in Wexa)',
    digits: 1,
    regions: { APAC: [0.8, 'higher'], AMER: [0.7, 'lower'], EMEA: [0.9, 'higher'] },
  },
];
