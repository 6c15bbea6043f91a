import { files } from '../../../../device/files';
import { anotherPhoneWithModule, MODULE } from '../../../../test/phone';
import { DataAccess } from '../../../data/access';
import { getDbDownloadLocation, setActiveDb } from '../../../data/databases';
import { Dispatcher, ErrorHandlerDescriptor } from '../../../data/dispatcher';
import { databaseApi } from '../../../data/download';
import { DEFAULT_APPLICATION_ID } from '../../../data/modules';
import { PersistentLoggedUser } from '../../../signIn/storedUser';
import { RmaCapability } from '..';
import { insertRow } from './insertRow';
import { FORMS, submitChange } from './submitChange';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

const ID = '5f3a8c1e-2b7d-4e6f-9a0b-1c2d3e4f5a6b';
const cancel = (formId: string = FORMS.CHANGE_OR_CANCEL) => ({
  frame: { formId, buttonId: 'RequestCancel', content: { requestId: 1, correlationId: ID } } as never,
  descriptor: new ErrorHandlerDescriptor('request', 'content.requestId', 'request_id'),
  record: '1',
  statements: [
    { sql: 'INSERT INTO request_event (request_id, user_def22) VALUES (?, ?)', parameters: ['1', ID] },
    { sql: 'INSERT INTO request_contact (request_id) VALUES (?)', parameters: ['1'] },
  ],
});
const BROKEN = { sql: 'INSERT INTO nowhere VALUES (1)' };

const statuses = async () =>
  (await DataAccess.mongo.find<{ op_status: string }>({ op_status: { $exists: true } })).map((one) => one.op_status);
const rows = () => DataAccess.sql.fetchDataFromLocalStorage("SELECT 1 FROM request_event WHERE request_id = '1'");

beforeEach(() => anotherPhoneWithModule(sandbox, RmaCapability));

test('a change is stored on the phone and in the queue, or in neither', async () => {
  await expect(submitChange({ ...cancel(), statements: [...cancel().statements, BROKEN] })).rejects.toThrow('nowhere');
  expect([await statuses(), await rows()]).toEqual([[], []]);

  vi.spyOn(DataAccess.mongo, 'insert').mockRejectedValueOnce(new Error('ENOSPC'));
  await expect(submitChange(cancel())).rejects.toThrow('ENOSPC');
  expect([await statuses(), await rows()]).toEqual([[], []]);

  await submitChange(cancel());
  expect(await rows()).toHaveLength(1);
  await vi.waitFor(async () => expect(await statuses()).toEqual(['pending']));
});

test.each(['request', 'request_line', 'request_contact', 'request_event'])(
  'a new row of %s searches no whole table, also in a database that has come without indexes',
  async (table) => {
    await DataAccess.sql.modifyDataInLocalStorage(`DROP INDEX ${table}_by_correlation`);
    await PersistentLoggedUser('ENGINEER');
    const { sql, parameters } = insertRow(table, { user_def22: ID });
    const plan = await DataAccess.sql.fetchDataFromLocalStorage(`EXPLAIN QUERY PLAN ${sql}`, parameters);
    expect(JSON.stringify(plan)).toContain(`SEARCH ${table}`);
  },
);

test.each([
  ['the queue is cleared', () => Dispatcher.clearQueue(true)],
  ['somebody signs in', () => PersistentLoggedUser('ENGINEER')],
])('a change is sent even if %s while it is being written', async (_, happen) => {
  const { queueDraft } = Dispatcher;
  vi.spyOn(Dispatcher, 'queueDraft').mockImplementationOnce(async (...input) => {
    const stored = await queueDraft(...input);
    await happen();
    return stored;
  });
  await submitChange(cancel());
  await vi.waitFor(async () => expect(await statuses()).toEqual(['pending']));
  expect(await rows()).toHaveLength(1);
});

test.each([
  ['its rows are there', FORMS.CHANGE_OR_CANCEL, true, ['pending']],
  ['it never reached the rows', FORMS.CHANGE_OR_CANCEL, false, []],
  ['it edits a line', FORMS.EDIT_LINE, false, ['pending']],
])('the next sign-in settles the draft of a killed app if %s', async (...given) => {
  const [, formId, isWritten, expected] = given;
  const { frame, descriptor, statements } = cancel(formId);
  const { _id } = await Dispatcher.queueObject(frame, descriptor, '1');
  await DataAccess.mongo.update({ _id }, { $set: { op_status: 'draft' } });
  const [event] = statements;
  if (isWritten && event) await DataAccess.sql.modifyDataInLocalStorage(event.sql, event.parameters);
  await PersistentLoggedUser('ENGINEER');
  expect(await statuses()).toEqual(expected);
});

test('the draft of a killed app is sent even if its database has gone since', async () => {
  const { frame, descriptor } = cancel();
  const { _id } = await Dispatcher.queueObject(frame, descriptor, '1');
  await DataAccess.mongo.update({ _id }, { $set: { op_status: 'draft' } });
  await databaseApi.deleteDbIfExist('ENGINEER', MODULE);
  await PersistentLoggedUser('ENGINEER');
  expect(await statuses()).toEqual(['pending']);
});

test('the draft of a killed app is sent even if the database of an earlier one is damaged', async () => {
  const DAMAGED = '5d00000000000000000000ff';
  await files.write(getDbDownloadLocation('ENGINEER', DAMAGED), 'no database');
  for (const op_module of [DAMAGED, MODULE]) {
    const { frame, descriptor } = cancel(op_module === MODULE ? FORMS.EDIT_LINE : undefined);
    const { _id } = await Dispatcher.queueObject(frame, descriptor, '1');
    await DataAccess.mongo.update({ _id }, { $set: { op_status: 'draft', op_module } });
  }
  await PersistentLoggedUser('ENGINEER');
  expect((await statuses()).sort()).toEqual(['draft', 'pending']);
});

test('the draft of a killed app is sent even if its user has switched to another module', async () => {
  await databaseApi.requestDbInit('ENGINEER', DEFAULT_APPLICATION_ID, 'pin-hash');
  await databaseApi.downloadDb('ENGINEER', DEFAULT_APPLICATION_ID);
  const { frame, descriptor, statements } = cancel();
  const { _id } = await Dispatcher.queueObject(frame, descriptor, '1');
  await DataAccess.mongo.update({ _id }, { $set: { op_status: 'draft' } });
  const [event] = statements;
  if (event) await DataAccess.sql.modifyDataInLocalStorage(event.sql, event.parameters);

  await setActiveDb('ENGINEER', 'pin-hash', DEFAULT_APPLICATION_ID);
  await PersistentLoggedUser('ENGINEER');
  expect(await statuses()).toEqual(['pending']);
});
