/** The fields that a list shows, in their order, with the key of each header. */
export type SearchColumns = Readonly<Record<string, string>>;

/** The records that show the text in any value, in upper or lower case. Keyboards add a space after a word. */
export function findRecords<Item extends object>(
  records: readonly Item[],
  columns: SearchColumns,
  text = '',
): readonly Item[] {
  const wanted = text.trim().toLowerCase();
  if (!wanted) return records;
  const fields = Object.keys(columns) as (keyof Item)[];
  const matches = (value: unknown) =>
    value !== undefined && value !== null && String(value).toLowerCase().includes(wanted);
  return records.filter((record) => fields.some((field) => matches(record[field])));
}
