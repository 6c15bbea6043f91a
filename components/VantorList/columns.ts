import type { StyleProp, TextStyle } from 'react-native';

/** Marks a shown value, for instance one that needs the user's attention. */
export interface ValueMark<Item> {
  // A method, so that a screen may name its own record type.
  trigger(value: unknown, record: Item, path: string): unknown;
  readonly style?: StyleProp<TextStyle>;
}

export interface ColumnProps<Item> {
  /** The fields that a row shows; a dotted path reads a nested record. */
  readonly propertiesArray?: readonly string[];
  /** The header of a path; without one the path is its own header. */
  readonly propertiesNames?: Readonly<Record<string, string>>;
  readonly numberOfColumns?: number;
  /** Up to this many paths are shown as lines of header and value; more of them stand in a grid. */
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

/** Stands for the layout in lines, each with one header and its value. */
export const LINES = 0;

/** How many values stand side by side in each row of the grid, or `LINES`. */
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

/** What a row shows of its record, in the order of the paths. The empty path shows the record's name alone. */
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
