import { CommonColors, Secondary } from '../../../../../components/theme';
import { namedColor, signOf } from '../../core/ReportStatus';

/** How a value is drawn if its plain text is not enough. */
export type Look<Row> =
  /** Closed only when the value is "LOCKED". */
  | 'lock'
  /** Open only when the value is "UNLOCKED". */
  | 'openLock'
  /** Down only when the value is "DISABLED". */
  | 'state'
  /** The sign of a report status. */
  | 'status'
  /** The same, in the colour that the service names, if it names one. */
  | { readonly statusColor: (row: Row) => unknown }
  /** Text in that colour. */
  | { readonly color: (row: Row) => string | undefined }
  /** Text on that colour. */
  | { readonly ground: (row: Row) => string | undefined };

export interface Column<Row> {
  /** The title as the user reads it. */
  readonly label: string;
  readonly width: number;
  readonly value: (row: Row) => unknown;
  readonly look?: Look<Row>;
  /** A press on the title shows this explanation. */
  readonly toast?: string;
}

/** The content of a cell: a text, or a sign with the text that a screen reader says. */
export interface CellContent {
  readonly text: string;
  readonly icon?: string;
  readonly color?: string;
  readonly ground?: string;
}

const good = CommonColors.greenSuccess;
const bad = CommonColors.errorRed;

const lock = (isClosed: boolean) =>
  isClosed ? { icon: 'lock-locked', color: bad } : { icon: 'lock-unlocked', color: good };
const state = (isDown: boolean) =>
  isDown ? { icon: 'minus-circle', color: bad } : { icon: 'plus-circle', color: good };

function status(text: string, color?: string): CellContent {
  if (!text) return { text };
  if (text === 'N/A') return { text, color: CommonColors.grayInfo };
  const sign = signOf(text);
  return { text, ...sign, color: color ?? sign.color };
}

const textOf = (value: unknown) => (value === undefined || value === null ? '' : String(value));

/** A cell of a table that moves as one piece. */
export function cellOf<Row>({ value, look }: Column<Row>, row: Row): CellContent {
  const text = textOf(value(row));
  if (look === undefined) return { text };
  if (look === 'lock') return { text, ...lock(text === 'LOCKED') };
  if (look === 'openLock') return { text, ...lock(text !== 'UNLOCKED') };
  if (look === 'state') return { text, ...state(text === 'DISABLED') };
  if (look === 'status') return status(text);
  if ('color' in look) return { text, color: look.color(row) };
  if ('ground' in look) return { text, ground: look.ground(row) };
  return status(text, namedColor(look.statusColor(row)));
}

const VALUES: Readonly<Record<string, CellContent>> = {
  NOT_BARRED: { text: 'No' },
  BARRED: { text: 'Yes' },
  LOCKED: { text: 'LOCKED', ...lock(true) },
  UNLOCKED: { text: 'UNLOCKED', ...lock(false) },
  DISABLED: { text: 'DISABLED', ...state(true) },
  ENABLED: { text: 'ENABLED', ...state(false) },
  OK: { text: 'OK', icon: 'check1', color: good },
  'Borderline OK': {
    text: 'Borderline OK',
    icon: 'ios-checkmark-circle-outline',
    color: CommonColors.yellowOK,
  },
  Warning: { text: 'Warning', icon: 'ios-checkmark-circle-outline', color: CommonColors.blueOk },
  'NOT OK': { text: 'NOT OK', icon: 'cross1', color: bad },
};

/** A cell of the table with a fixed first column. Its sign depends only on the value. */
export function plainCellOf<Row>(column: Column<Row>, row: Row): CellContent {
  const { value, look } = column;
  // A value with a colour of its own stays a text, whatever it says.
  if (typeof look === 'object') return cellOf(column, row);
  const text = textOf(value(row));
  return VALUES[text] ?? { text };
}

/** The colour of a measured value. If the service does not call it good or irrelevant, it is bad. */
export const measuredColor = (name: unknown): string =>
  ({ Green: good, Gray: CommonColors.grayInfo })[String(name)] ?? bad;

/** The background colour for the severity of an alarm. */
export const severityGround = (name: unknown): string =>
  ({ Green: Secondary.TolvaneGreen, Yellow: Secondary.TolvaneYellow, Blue: Secondary.TolvaneBlue })[String(name)] ??
  Secondary.TolvaneRed;
