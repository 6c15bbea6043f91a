/** The fields that a list shows, each with the key of its header, in the order shown. */
export type SearchColumns = Readonly<Record<string, string>>;

/** The records of which a shown value contains the text, whatever its case. Keyboards add a blank after a word. */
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
