import { Chance } from '../chance';

/** The network of one customer, as site analytics know it. */
export interface Network {
  readonly id: string;
  readonly name: string;
  /** The system that manages its nodes. */
  readonly manager: 'OSS' | 'Vexor';
  readonly nodes: readonly string[];
  /** How many nodes one order may name. Without a limit the app decides. */
  readonly limit?: number;
}

const PLACES = [
  'HARBOUR',
  'OLD_TOWN',
  'AIRPORT',
  'STADIUM',
  'HOSPITAL',
  'UNIVERSITY',
  'RAILWAY',
  'MARKET',
  'LIGHTHOUSE',
  'WATER_TOWER',
  'QUARRY',
  'FERRY',
] as const;

function sites(prefix: string, count: number): readonly string[] {
  const chance = new Chance(prefix);
  return Array.from({ length: count }, (_, index) => `${prefix}${1001 + index * 3}_${chance.oneOf(PLACES)}`);
}

/** Nodes that differ from the others. */
export const REMARKABLE = {
  /** It has many audits. */
  wellKnown: 'FJM0007_CATHEDRAL',
  /** It has hundreds of cells. */
  huge: 'FJM0001_CENTRAL_STATION_INDOOR',
  /** Every ordered job on it ends with a collection issue. */
  unreachable: 'FJM0013_MOUNTAIN_HUT',
  /** It never had a job. */
  brandNew: 'FJM0099_NEW_BRIDGE',
  /** Its name contains characters with a meaning in addresses. */
  oddlyNamed: 'FJM/12 "Dom" #3?',
  /** Its answers leave out every field that may be missing. */
  taciturn: 'FJM0020_SIGNAL_BOX',
} as const;

export const NETWORKS: readonly Network[] = [
  { id: '4101', name: 'Fjellvik Mobil', manager: 'OSS', nodes: [...Object.values(REMARKABLE), ...sites('FJM', 114)] },
  { id: '4102', name: 'Talblick Funk', manager: 'Vexor', nodes: sites('TBF', 60), limit: 3 },
  { id: '4103', name: 'Prairie Ridge Wireless', manager: 'OSS', nodes: sites('PRW', 20) },
];
