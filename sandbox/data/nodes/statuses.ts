/** From the best to the worst. */
const STATUSES = ['OK', 'Borderline OK', 'Warning', 'NOT OKB', 'NOT OK'] as const;

export type Status = (typeof STATUSES)[number];

export const worstOf = (found: readonly Status[]): Status =>
  STATUSES[Math.max(0, ...found.map((status) => STATUSES.indexOf(status)))] ?? 'OK';

const COLORS: Readonly<Record<Status, string>> = {
  OK: 'Green',
  'Borderline OK': 'Yellow',
  Warning: 'Blue',
  'NOT OKB': 'Yellow',
  'NOT OK': 'Red',
};

export const colorOf = (status: Status): string => COLORS[status];

/** Usually "OK". */
export const someStatus = (chance: { below(limit: number): number; oneOf<T>(of: readonly T[]): T }): Status =>
  chance.below(12) === 0 ? chance.oneOf(STATUSES) : 'OK';
