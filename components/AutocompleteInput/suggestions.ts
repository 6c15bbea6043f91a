import { containing, searched } from '../../base/utils/stringUtils';
import type { SuggestionRow } from './slice';

export const textIn = (row: SuggestionRow, column: string): string => String(row[column] ?? '');

/** The rows that contain the typed text. Empty when the only one left is exactly that text. */
export function suggestionsFor(
  rows: readonly SuggestionRow[],
  column: string,
  query: string,
): readonly SuggestionRow[] {
  if (query === '') return [];
  const matches = containing(query);
  const found = rows.filter((row) => matches(row[column]));
  const [only] = found;
  return found.length === 1 && only && searched(textIn(only, column)) === searched(query) ? [] : found;
}
