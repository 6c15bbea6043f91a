import type { SuggestionRow } from './slice';

export const textIn = (row: SuggestionRow, column: string): string => String(row[column] ?? '');

const plain = (text: string) => text.trim().toLowerCase();

/** The rows that contain the typed text. Empty when the only one left is exactly that text. */
export function suggestionsFor(
  rows: readonly SuggestionRow[],
  column: string,
  query: string,
): readonly SuggestionRow[] {
  if (query === '') return [];
  const wanted = plain(query);
  const found = rows.filter(
    (row) => row[column] !== undefined && row[column] !== null && textIn(row, column).toLowerCase().includes(wanted),
  );
  const [only] = found;
  return found.length === 1 && only && plain(textIn(only, column)) === wanted ? [] : found;
}
