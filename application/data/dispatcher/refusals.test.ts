import { config } from '../../../base/config';
import { getStore } from '../../../base/holders/storeHolder';
import { failStorage } from '../../../device/disk/testing/storage';
import { files } from '../../../device/files';
import type { Statement } from '../../../device/sqlite';
import { signedInPhone } from '../../../test/phone';
import { EUROPE, frame, MODULE, PIN, USER } from '../../../test/queue';
import { registerUIAction } from '../../frame/notifications';
import { commonDataStateActions } from '../../frame/session';
import { DataAccess } from '../access';
import { closeDatabases, getDbDownloadLocation, setActiveDb } from '../databases';
import { databaseApi } from '../download';
import { Dispatcher } from '.';
import { synchronizeOnDemand } from './synchronization';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const send = () => synchronizeOnDemand(config.DISPATCHER_ADDRESS, 10);
const statusOf = (MTransactionId: string) => Dispatcher.checkStatus({ MTransactionId, op_status: { $exists: true } });
const received = async () => (await controls.operations(USER)).map((operation) => operation.frame);
const untilRequested = async () => {
  await vi.waitFor(() => expect(Dispatcher.inProgress()).toBe(true));
  await new Promise((resolve) => setTimeout(resolve, 100));
};

describe('a refusal', () => {
  const REFUSAL = 'Place is blocked';
  const messages = async () =>
    (
      await DataAccess.sql.fetchDataFromLocalStorage(
        'SELECT request_id AS id FROM request WHERE cust_error_message = ?',
        [REFUSAL],
      )
    ).map(({ id }) => id);

  beforeAll(async () => {
    await signedInPhone(sandbox, USER);
    for (const moduleId of [MODULE, EUROPE]) {
      await databaseApi.requestDbInit(USER, moduleId, PIN);
      await databaseApi.downloadDb(USER, moduleId);
    }
  });
  beforeEach(async () => {
    await controls.startAnew();
    await DataAccess.mongo.remove({ op_status: { $exists: true } }, true);
    await signedInPhone(sandbox, USER);
    await getStore()?.dispatch(commonDataStateActions.updatePin(PIN));
    await setActiveDb(USER, PIN, MODULE);
    const insert = 'INSERT INTO request (request_id) VALUES (?)';
    await DataAccess.sql.modifyDataInLocalStorageWithTransaction(
      ["DELETE FROM request WHERE request_id < '0'", insert, insert],
      [[], ['-1769850000000'], ['-2']],
    );
  });
  afterEach(() => closeDatabases());

  test.each([
    {
      rows: 'its row',
      content: { id: -1769850000000 },
      path: 'content.id',
      multi: false,
      expected: ['-1769850000000'],
    },
    {
      rows: 'every row that it names',
      content: { rmas: [{ id: '-2' }, { id: '-1769850000000' }] },
      path: 'content.rmas.id',
      multi: true,
      expected: ['-1769850000000', '-2'],
    },
    { rows: 'no row when it names none', content: { rmas: [] }, path: 'content.rmas.id', multi: true, expected: [] },
  ])('stands in $rows', async ({ content, path, multi, expected }) => {
    const descriptor = new Dispatcher.ErrorHandlerDescriptor('request', path, 'request_id', multi);
    await Dispatcher.queueObject(frame('1', { content }), descriptor);
    controls.refuseNextOperation(REFUSAL);
    await send();
    expect(await statusOf('1')).toBe('error');
    expect(await messages()).toEqual(expected);
    await send();
    expect(await received()).toEqual([]);
  });

  test('is final when the token was new, and stands in the operation, not in what is posted', async () => {
    const queued = frame('1', { content: { id: 'no such row' } });
    await Dispatcher.queueObject(queued, new Dispatcher.ErrorHandlerDescriptor('request', 'content.id', 'request_id'));
    controls.refuseRequests('/dispatcher/', 401, REFUSAL, 2);
    await send();
    const refused = { op_status: 'error', op_refusal: REFUSAL };
    expect(await DataAccess.mongo.find({ MTransactionId: '1', op_status: 'error' })).toMatchObject([refused]);

    await Dispatcher.revertNotSent({ MTransactionId: '1' });
    await Dispatcher.updateDraft({ MTransactionId: '1' }, { $set: { op_ofNewerVersion: true } });
    await Dispatcher.commitDraft({ MTransactionId: '1' });
    await send();
    expect(await received()).toEqual([queued]);
  });

  test.each([
    ['the next batch', send],
    ['a cleared queue', () => Dispatcher.clearQueue(true)],
  ])('that could not be written into its row is there after %s, and the server is asked once', async (_, goOn) => {
    const descriptor = new Dispatcher.ErrorHandlerDescriptor('request', 'content.id', 'request_id');
    await Dispatcher.queueObject(frame('1', { content: { id: '-2' } }), descriptor);
    controls.refuseRequests('/dispatcher/', 400, REFUSAL);
    // The queue can store the refusal, its row cannot.
    const { update } = DataAccess.mongo;
    vi.spyOn(DataAccess.mongo, 'update').mockImplementationOnce(async (...input) => {
      const changed = await update(...input);
      failStorage('UnknownError');
      return changed;
    });
    await send();
    expect([await statusOf('1'), await messages()]).toEqual(['error', []]);
    await goOn();
    expect(await messages()).toEqual(['-2']);
    expect(controls.calls('/dispatcher/')).toHaveLength(1);
  });

  test('reaches its row and the user although the server has changed its tables since the order', async () => {
    const notices: unknown[] = [];
    registerUIAction('showPushNotification', ({ message }) => {
      notices.push(message);
      return { type: 'shown' };
    });
    const { ErrorHandlerDescriptor, queueDraft } = Dispatcher;
    const descriptor = new ErrorHandlerDescriptor('request', 'content.id', 'request_id');
    const statements = [{ sql: 'INSERT INTO request (dropped) VALUES (1)' }];
    for (const id of ['-2', 'lost with its database']) {
      await queueDraft(frame(id, { content: { id } }), 'pending', descriptor, undefined, statements);
      controls.refuseNextOperation(REFUSAL);
    }
    await send();
    await send();
    expect([await messages(), notices]).toEqual([['-2'], [REFUSAL]]);

    await queueDraft(
      frame('unsent', { content: { id: '-1769850000000' } }),
      'pending',
      descriptor,
      undefined,
      statements,
    );
    await Dispatcher.clearQueue(true);
    const marked = "SELECT request_id AS id FROM request WHERE request_id < '0' AND cust_error_status IS NOT NULL";
    expect([await DataAccess.sql.fetchDataFromLocalStorage(marked), notices]).toEqual([
      [{ id: '-1769850000000' }, { id: '-2' }],
      [REFUSAL],
    ]);
  });

  test('reaches the rows of a user who has signed out meanwhile', async () => {
    const descriptor = new Dispatcher.ErrorHandlerDescriptor('request', 'content.id', 'request_id');
    await Dispatcher.queueObject(frame('1', { content: { id: '-2' } }), descriptor);
    controls.refuseNextOperation(REFUSAL);
    controls.delayAnswers('/dispatcher/', 200);
    const sending = send();
    await untilRequested();
    getStore()?.dispatch(commonDataStateActions.resetAfterLogout());
    await closeDatabases();
    await sending;
    expect(await messages()).toEqual(['-2']);
  });

  test('stays out of the database of the next user, however slow the phone is', async () => {
    const error_handler_descriptor = new Dispatcher.ErrorHandlerDescriptor('request', 'id', 'request_id');
    const order = (id: string, op_status: string, more?: object) => {
      const op_statements = [{ sql: `INSERT INTO request (request_id) VALUES ('${id}')` }];
      const own = { op_user: USER, op_module: MODULE, op_statements, error_handler_descriptor };
      return DataAccess.mongo.insert({ id, op_status, ...own, ...more });
    };
    await order('-3', 'error', { op_isUntold: true });
    // Its row stands in the database of its user. The next user's lacks it, but that does not mean that it has gone.
    await order('-2', 'processed', { op_statusSince: Date.now() });

    let goOn = () => {};
    const slow = new Promise<void>((resolve) => {
      goOn = resolve;
    });
    const { find } = DataAccess.mongo;
    const reading = vi.spyOn(DataAccess.mongo, 'find').mockImplementation(async (...input) => {
      const found = await find(...input);
      await slow;
      return found as never;
    });
    const work = [send(), Dispatcher.forgetSettled()];
    await vi.waitFor(() => expect(reading).toHaveBeenCalledTimes(2));
    reading.mockRestore();
    await signedInPhone(sandbox, 'SUPPORT');
    await databaseApi.requestDbInit('SUPPORT', MODULE, PIN);
    await databaseApi.downloadDb('SUPPORT', MODULE);
    await setActiveDb('SUPPORT', PIN, MODULE);
    goOn();
    await Promise.all(work);
    const rows = await DataAccess.sql.fetchDataFromLocalStorage("SELECT 1 FROM request WHERE request_id = '-3'");
    expect([rows, await DataAccess.mongo.count({ op_statements: { $exists: true } })]).toEqual([[], 2]);
  });

  test('waits until the module has a database again, and the last reason then stands in a row made anew', async () => {
    const { ErrorHandlerDescriptor, queueDraft } = Dispatcher;
    const descriptor = new ErrorHandlerDescriptor('request', 'content.id', 'request_id');
    const isThere = "SELECT 1 FROM request WHERE request_id = '-3'";
    const order = [{ sql: `INSERT INTO request (request_id) SELECT '-3' WHERE NOT EXISTS (${isThere})` }];
    for (const [id, reason, statements] of [
      ['1', 'An earlier reason', order],
      ['2', REFUSAL, []],
    ] as const) {
      await queueDraft(frame(id, { content: { id: '-3' } }), 'pending', descriptor, undefined, statements);
      controls.refuseNextOperation(reason);
    }
    await databaseApi.deleteDbIfExist(USER, MODULE);
    await send();
    const isUntold = () => DataAccess.mongo.count({ op_isUntold: true });
    expect([await statusOf('1'), await isUntold()]).toEqual(['error', 2]);
    await databaseApi.requestDbInit(USER, MODULE, PIN);
    await databaseApi.downloadDb(USER, MODULE);
    expect(await messages()).toEqual(['-3']);
    await send();
    expect([await messages(), await isUntold()]).toEqual([['-3'], 0]);
  });

  test('is forgotten once no row shows it, even if the database of an earlier one is damaged', async () => {
    const DAMAGED = '5d00000000000000000000ff';
    await files.write(getDbDownloadLocation(USER, DAMAGED), 'no database');
    const error_handler_descriptor = new Dispatcher.ErrorHandlerDescriptor('request', 'id', 'request_id');
    for (const op_module of [DAMAGED, MODULE]) {
      const refused = { id: '-2', op_status: 'error', op_user: USER, op_module, op_statements: [] };
      await DataAccess.mongo.insert({ ...refused, error_handler_descriptor });
    }
    await Dispatcher.forgetSettled();
    expect(await DataAccess.mongo.find({ op_statements: { $exists: true } })).toMatchObject([{ op_module: DAMAGED }]);
  });

  test.each([
    { next: 'user', nextUser: USER },
    { next: 'next user', nextUser: 'SUPPORT' },
  ])('also shows where a cleared change cannot be undone; what the $next queues later stays', async ({ nextUser }) => {
    const { ErrorHandlerDescriptor, queueObject } = Dispatcher;
    const on = (undo?: readonly Statement[]) => new ErrorHandlerDescriptor('request', 'id', 'request_id', false, undo);
    await queueObject(frame('on its way', { id: '-2' }), on());
    await queueObject(
      frame('change', { id: '-2' }),
      on([{ sql: "UPDATE request SET po = 'old' WHERE request_id = '-2'" }]),
    );
    await queueObject(frame('order', { id: '-1769850000000' }), on());
    controls.delayAnswers('/dispatcher/', 1000);
    const sending = send();
    await untilRequested();
    const clearing = Dispatcher.clearQueue(true);
    await signedInPhone(sandbox, nextUser);
    await setActiveDb(nextUser, PIN, MODULE);
    const next = await Dispatcher.queueObject(frame('queued later', { id: '-2' }), on());
    await Promise.all([clearing, sending]);
    expect(await DataAccess.mongo.find({ op_status: { $exists: true } })).toEqual([next]);
    await setActiveDb(USER, PIN, MODULE);
    expect(await received()).toEqual([frame('on its way', { id: '-2' })]);
    expect(
      await DataAccess.sql.fetchDataFromLocalStorage(
        "SELECT request_id, po, cust_error_status FROM request WHERE request_id < '0' ORDER BY 1",
      ),
    ).toEqual([
      { request_id: '-1769850000000', po: null, cust_error_status: 'DispatcherError' },
      { request_id: '-2', po: 'old', cust_error_status: null },
    ]);
  });

  test('does not show where the withdrawal of a change was cut off: the change is undone later', async () => {
    const undo = [{ sql: "UPDATE request SET po = 'old' WHERE request_id = '-2'" }];
    const descriptor = new Dispatcher.ErrorHandlerDescriptor('request', 'id', 'request_id', false, undo);
    await Dispatcher.queueObject(frame('1', { id: '-2' }), descriptor);
    const { update } = DataAccess.mongo;
    vi.spyOn(DataAccess.mongo, 'update').mockImplementationOnce(async (...input) => {
      const changed = await update(...input);
      failStorage();
      return changed;
    });
    await expect(Dispatcher.clearQueue(true)).rejects.toThrow('ENOSPC');
    await send();
    const row = "SELECT po, cust_error_message FROM request WHERE request_id = '-2'";
    expect(await DataAccess.sql.fetchDataFromLocalStorage(row)).toEqual([{ po: 'old', cust_error_message: null }]);
    expect(await received()).toEqual([]);
  });

  test('goes to the database of the module that the operation came from', async () => {
    const descriptor = new Dispatcher.ErrorHandlerDescriptor('request', 'content.id', 'request_id');
    await Dispatcher.queueObject(frame('1', { content: { id: '-2' } }), descriptor);
    await setActiveDb(USER, PIN, EUROPE);
    await DataAccess.sql.modifyDataInLocalStorage("INSERT INTO request (request_id) VALUES ('-2')");
    controls.refuseNextOperation(REFUSAL);
    await send();
    expect(await messages()).toEqual([]);
    await setActiveDb(USER, PIN, MODULE);
    expect(await messages()).toEqual(['-2']);
  });
});
