import { Logger } from '../../../../../base/log/Logger';
import type { Statement } from '../../../../../device/sqlite';
import { DataAccess } from '../../../../data/access';
import { writeRows } from '../writeRows';

const logger = new Logger('UnfinishedForms');

const TABLE = { sql: 'CREATE TABLE IF NOT EXISTS kept_unfinished_forms (form TEXT PRIMARY KEY, content TEXT)' };

/** While somebody types, nothing is written. */
const PAUSE = 300;

const waiting = new Map<string, { readonly timer: ReturnType<typeof setTimeout>; readonly write: () => void }>();

function takeWaiting(form: string) {
  const next = waiting.get(form);
  clearTimeout(next?.timer);
  waiting.delete(form);
  return next;
}

const run = (...statements: readonly Statement[]) =>
  writeRows([TABLE, ...statements]).then(
    () => {},
    (error) => logger.error(error),
  );

/** Keeps what was entered so far. */
export const storeForm = (form: string, content: object): Promise<void> =>
  run({ sql: 'REPLACE INTO kept_unfinished_forms VALUES (?, ?)', parameters: [form, JSON.stringify(content)] });

/** The same, soon. */
export function keepForm(form: string, inputs: object): void {
  takeWaiting(form);
  const write = () => {
    takeWaiting(form);
    void storeForm(form, inputs);
  };
  waiting.set(form, { timer: setTimeout(write, PAUSE), write });
}

/** The form closes: what still waits to be kept is written now. */
export const closeForm = (form: string): void => takeWaiting(form)?.write();

/** Part of what ends the need for all forms whose name begins so. */
export const forgetForms = (beginning: string): readonly Statement[] => [
  TABLE,
  { sql: "DELETE FROM kept_unfinished_forms WHERE form LIKE ? || '%'", parameters: [beginning] },
];

/** The form was saved, or emptied on purpose. */
export function forgetForm(form: string): Promise<void> {
  takeWaiting(form);
  return run({ sql: 'DELETE FROM kept_unfinished_forms WHERE form = ?', parameters: [form] });
}

export async function findForm<Inputs>(form: string): Promise<Inputs | undefined> {
  await run();
  const [kept] = await DataAccess.sql.fetchDataFromLocalStorage<{ readonly content: string }>(
    'SELECT content FROM kept_unfinished_forms WHERE form = ?',
    [form],
  );
  return kept && JSON.parse(kept.content);
}
