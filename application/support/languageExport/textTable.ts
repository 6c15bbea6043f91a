import type { TextTree } from '../../../base/capabilities/model';

const HEADER = 'LocaleNamespace,LocaleKey,LocaleValue';
/** Tells spreadsheets that what follows is UTF-8. */
const BYTE_ORDER_MARK = '\uFEFF';

const rowsOf = (tree: TextTree, path = ''): readonly (readonly [key: string, text: string])[] =>
  Object.entries(tree).flatMap(([name, value]) =>
    typeof value === 'object' ? rowsOf(value, `${path}${name}.`) : [[`${path}${name}`, value] as const],
  );

/** Writes the texts as a table for a spreadsheet, one text on each line. */
export function textTable(texts: TextTree): string {
  const lines = rowsOf(texts).map(([key, text]) => `"mobile","${key}","${text.replaceAll('"', '""')}"`);
  return `${BYTE_ORDER_MARK}${[HEADER, ...lines].join('\n')}\n`;
}
