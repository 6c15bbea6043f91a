import { Logger } from '../../../../../base/log/Logger';
import { appState } from '../../../../../device/appState';
import type { Statement } from '../../../../../device/sqlite';
import { writeRows } from '../writeRows';

const logger = new Logger('UnfinishedForms');

const TABLE = { sql: 'CREATE TABLE IF NOT EXISTS kept_unfinished_forms (form TEXT PRIMARY KEY, content TEXT)' };

/** The user must have stopped typing for so long before anything is written. */
const PAUSE = 300;

const waiting = new Map<string, { readonly timer: ReturnType<typeof setTimeout>; readonly write: () => void }>();

function takeWaiting(form: string) {
  const next = waiting.get(form);
  clearTimeout(next?.timer);
  waiting.delete(form);
  return next;
}

// Android lets timers rest while another app is in front, and may end this one.
appState.watch((state) => {
  if (state !== 'active') for (const { write } of waiting.values()) write();
});

const run = (...statements: readonly Statement[]) =>
  writeRows([TABLE, ...statements]).then(
    () => {},
    (error) => logger.error(error),
  );

export const storeForm = (form: string, content: object): Promise<void> =>
  run({ sql: 'REPLACE INTO kept_unfinished_forms VALUES (?, ?)', parameters: [form, JSON.stringify(content)] });

export function storeFormSoon(form: string, inputs: object): void {
  takeWaiting(form);
  const write = () => {
    takeWaiting(form);
    void storeForm(form, inputs);
  };
  waiting.set(form, { timer: setTimeout(write, PAUSE), write });
}

/** Called when the form closes. What still waits to be stored is written now. */
export const closeForm = (form: string): void => takeWaiting(form)?.write();

/** Deletes forms in the same transaction as the change that ends the need for them. */
export const forgetForms = (...forms: readonly string[]): readonly Statement[] => [
  TABLE,
  ...forms.map((form) => ({ sql: 'DELETE FROM kept_unfinished_forms WHERE form = ?', parameters: [form] })),
];

/** The same for all forms that hold these words in their names. */
export const forgetFormsWith = (words: string): readonly Statement[] => [
  TABLE,
  { sql: "DELETE FROM kept_unfinished_forms WHERE form || ' ' LIKE '%' || ? || ' %'", parameters: [words] },
];

/** Called when the user has saved or emptied the form. */
export function forgetForm(form: string): Promise<void> {
  takeWaiting(form);
  return run(...forgetForms(form));
}

export interface KeptForm<Content> {
  readonly form: string;
  readonly content: Content;
}

/** Reads in one step, so that it finds what was kept before the call, and nothing that is stored after it. */
async function find<Content>(condition: string, name: string): Promise<readonly KeptForm<Content>[]> {
  const sql = `SELECT form, content FROM kept_unfinished_forms WHERE ${condition} ORDER BY rowid DESC`;
  const [, kept] = await writeRows([TABLE, { sql, parameters: [name] }]);
  return (kept?.rows ?? []).map(({ form, content }) => ({ form: String(form), content: JSON.parse(String(content)) }));
}

export const findForm = async <Content>(form: string): Promise<Content | undefined> =>
  (await find<Content>('form = ?', form))[0]?.content;

/** Finds all forms whose names begin with these words. The one that was changed last comes first. */
export const findForms = <Content>(beginning: string) => find<Content>("form || ' ' LIKE ? || ' %'", beginning);
