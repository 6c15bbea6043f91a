export interface LabelItem {
  readonly label: string;
  readonly value?: unknown;
  /** The choices for the value. */
  readonly items?: readonly string[];
  /** The address that a press on the value opens. */
  readonly url?: string;
}

export type ValueFormatter = (value: unknown) => unknown;

/** Missing values, and true or false, are shown as nothing. */
export const shownText = (value: unknown): string =>
  value === undefined || value === null || typeof value === 'boolean' ? '' : String(value);
