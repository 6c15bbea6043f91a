import type { StyleProp, TextStyle } from 'react-native';

/** Marks certain values, for instance those that the user should notice. */
export interface ValueMark<Item> {
  // Declared as a method, so that a screen can use its own type of record.
  trigger(value: unknown, record: Item, path: string): unknown;
  readonly style?: StyleProp<TextStyle>;
}

export interface ColumnProps<Item> {
  /** The fields that a row shows. A path with dots reads a nested record. */
  readonly propertiesArray?: readonly string[];
  /** The header of each path. A path without a header is shown itself. */
  readonly propertiesNames?: Readonly<Record<string, string>>;
  readonly numberOfColumns?: number;
  /** Up to this many fields are shown as lines with header and value. More than that are shown in a grid. */
  readonly columnizeThreshold?: number;
  readonly formattedValues?: Readonly<Record<string, ValueMark<Item>>>;
}

export interface Cell {
  readonly path: string;
  readonly header: string;
  readonly text: string;
  readonly marked: boolean;
  readonly markStyle: StyleProp<TextStyle>;
}

type Fields = Readonly<Record<string, unknown>>;

/** Instead of a number of columns: one line for each header and its value. */
export const LINES = 0;

/** The number of columns in the grid, or `LINES`. */
export const columnsPerRow = ({
  propertiesArray = [],
  numberOfColumns = 1,
  columnizeThreshold,
}: Pick<ColumnProps<never>, 'propertiesArray' | 'numberOfColumns' | 'columnizeThreshold'>): number =>
  columnizeThreshold && propertiesArray.length <= columnizeThreshold ? LINES : Math.max(1, Math.floor(numberOfColumns));

export const inChunks = <Entry>(entries: readonly Entry[], size: number): Entry[][] =>
  Array.from({ length: Math.ceil(entries.length / size) }, (_, row) => entries.slice(row * size, (row + 1) * size));

function readPath(record: object, path: string): unknown {
  const fields = record as Fields;
  if (path.indexOf('.') < 1) return fields[path];
  let step: unknown = fields;
  for (const name of path.split('.')) {
    if (step === undefined) return undefined;
    if (step === null) return fields[path];
    step = (step as Fields)[name];
  }
  return step === null ? fields[path] : step;
}

/** What a row shows of its record, in the order of the paths. For the empty path that is the record's name. */
export function cellsOf<Item extends object>(record: Item, columns: ColumnProps<Item>): Cell[] {
  const { propertiesArray = [], propertiesNames = {}, formattedValues = {} } = columns;
  return propertiesArray.map((path) => {
    const value = readPath(record, path === '' ? 'name' : path);
    const mark = formattedValues[path];
    return {
      path,
      header: path === '' ? '' : propertiesNames[path] || path,
      text: String(value ?? ''),
      marked: Boolean(mark?.trigger(value, record, path)),
      markStyle: mark?.style,
    };
  });
}

export const sameCells = (some: readonly Cell[], others: readonly Cell[]): boolean =>
  some.length === others.length &&
  some.every((cell, index) => {
    const other = others[index];
    return (
      other !== undefined &&
      cell.path === other.path &&
      cell.header === other.header &&
      cell.text === other.text &&
      cell.marked === other.marked &&
      (cell.markStyle === other.markStyle || !cell.marked)
    );
  });
