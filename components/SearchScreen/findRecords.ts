import { containing } from '../../base/utils/stringUtils';

/** The fields of its rows that a list shows, in their order, with the key of each header. */
export type SearchColumns<Row> = { readonly [Field in keyof Row & string]?: string };

/** The records that show the text in any value. */
export function findRecords<Item extends object>(
  records: readonly Item[],
  columns: SearchColumns<Item>,
  text = '',
): readonly Item[] {
  if (!text.trim()) return records;
  const fields = Object.keys(columns) as (keyof Item)[];
  const matches = containing(text);
  return records.filter((record) => fields.some((field) => matches(record[field])));
}
