export interface LabelItem {
  readonly label: string;
  readonly value?: unknown;
  /** What the value can be chosen from. */
  readonly items?: readonly string[];
  /** What a press on the value opens. */
  readonly url?: string;
}

export type ValueFormatter = (value: unknown) => unknown;

/** A value that is missing, or a mere flag, shows as nothing. */
export const shownText = (value: unknown): string =>
  value === undefined || value === null || typeof value === 'boolean' ? '' : String(value);
