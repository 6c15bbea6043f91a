import { endStorage } from '../../../device/disk/testing/storage';
import { type Line, MODULES, type Phone, startPhone } from '../../../test/lives/phone';
import { OPEN } from '../../../test/lives/steps';
import { DELETE_REQUEST_QUERY } from './RmaDetails/queries';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const ID = '00000001-5a52-4f4b-9d4f-6a9c1f2e7d10';
const AGAIN = '00000002-5a52-4f4b-9d4f-6a9c1f2e7d10';
const REFUSAL = 'Place is blocked';

const ORDERED = `SELECT req_status AS status, request_id > '0' AS isNumbered, request.cust_error_message AS error,
  count(request_line) AS lines FROM request JOIN request_line USING (request_id)
  WHERE request.user_def22 = ? AND req_status <> 'DELETED' GROUP BY request.rowid`;

let phone: Phone;
let rma: Line;

beforeEach(async () => {
  await controls.startAnew();
  endStorage();
  vi.stubGlobal('indexedDB', new IDBFactory());
  localStorage.clear();
  controls.sizeNewDatabases(6);
  phone = await startPhone(sandbox, 'ENGINEER', MODULES[1]);
  [rma] = (await phone.read<Line>(`${OPEN} AND line.user_def22 IS NULL`)) as [Line];
}, 30_000);
afterEach(() => phone.end());

/** Another user sets up the phone for themselves, and then hands it back. */
async function handOverAndBack(): Promise<void> {
  for (const next of ['SUPPORT', 'ENGINEER']) {
    await phone.signOut();
    await phone.clearFor(next);
    await phone.signInAs(next);
    if (next === 'SUPPORT') expect(await phone.read(ORDERED, ID)).toEqual([]);
  }
}

const refuse = async () => {
  controls.refuseNextOperation(REFUSAL);
  await phone.send();
};
const untilQueued = (id: string) => vi.waitFor(async () => expect(await phone.statusOf(id)).toBe('pending'));
const order = async () => {
  await phone.order(ID);
  await untilQueued(ID);
};
const orderAgain = async () => {
  await phone.order(AGAIN, ID);
  await untilQueued(AGAIN);
  await phone.send();
};
const clear = () => phone.clearQueue();
const accept = () => phone.send();
const clearProcessed = async () => {
  const { Dispatcher } = await import('../../data/dispatcher');
  expect(await Dispatcher.clearQueue()).toBe(1);
};
const deleteDatabases = () => phone.clearFor('ENGINEER');
const WAITING = { status: 'PENDING', isNumbered: 0, error: null, lines: 1 };
const REFUSED = { ...WAITING, error: REFUSAL };

test.each([
  ['waits to be sent', [order], [WAITING]],
  ['was accepted, but is not carried out yet', [order, accept], [WAITING]],
  ['was accepted and then cleared from the queue', [order, accept, clearProcessed], [WAITING]],
  ['was refused', [order, refuse], [REFUSED]],
  ['was refused and then ordered again', [order, refuse, orderAgain], []],
  ['was refused and then cleared from the queue', [order, refuse, clear], [REFUSED]],
  ['was cleared while its module had no database', [order, refuse, deleteDatabases, clear], [REFUSED]],
  [
    'has arrived though its answer was lost',
    [order, () => controls.dropAnswers('/dispatcher/'), () => phone.send()],
    [{ status: 'OPEN', isNumbered: 1, error: null, lines: 1 }],
  ],
])('an order that %s is in the same state after somebody else has used the phone', async (_, steps, expected) => {
  for (const step of steps) await step();
  await handOverAndBack();
  expect(await phone.read(ORDERED, ID)).toEqual(expected);
});

test('an order that the server has accepted but does not list within a week is in no further database', async () => {
  await order();
  await accept();
  const { Dispatcher } = await import('../../data/dispatcher');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 8 * 24 * 3_600_000 });
  await Dispatcher.forgetSettled();
  vi.useRealTimers();
  await handOverAndBack();
  expect(await phone.read(ORDERED, ID)).toEqual([]);
});

test('an order that waited for a network for more than a week is in each new database once the server has accepted it', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - 8 * 24 * 3_600_000 });
  await order();
  vi.useRealTimers();
  await accept();
  const { Dispatcher } = await import('../../data/dispatcher');
  await Dispatcher.forgetSettled();
  for (const replace of [() => phone.getDatabase(phone.module), handOverAndBack]) {
    await replace();
    expect(await phone.read(ORDERED, ID)).toEqual([WAITING]);
  }
});

test('an order that was refused and cleared leaves nothing in the queue once no row shows it', async () => {
  for (const step of [order, refuse, clear]) await step();
  expect([await phone.countUnsent(), await phone.statusOf(ID)]).toEqual([0, 'error']);
  await orderAgain();
  expect(await phone.statusOf(ID)).toBeUndefined();
});

test('a refused order that was deleted just before the app ended does not come back', async () => {
  await order();
  await refuse();
  const [{ Dispatcher }, { DataAccess }] = await Promise.all([
    import('../../data/dispatcher'),
    import('../../data/access'),
  ]);
  await DataAccess.sql.modifyDataInLocalStorage(DELETE_REQUEST_QUERY.replace('request_id', 'user_def22'), [ID]);
  await Dispatcher.start();
  Dispatcher.stop(true);
  await vi.waitFor(async () => expect(await DataAccess.mongo.count({ op_statements: { $exists: true } })).toBe(0));
  await handOverAndBack();
  expect(await phone.read(ORDERED, ID)).toEqual([]);
});

test('an RMA that the server has removed goes with the next database, even if a change to it was refused', async () => {
  await order();
  await phone.send();
  await phone.fetchPackages();
  const [own] = (await phone.read<Line>(`${OPEN} AND request.user_def22 = ?`, ID)) as [Line];
  await phone.wish(AGAIN, 'Cancel', own);
  await untilQueued(AGAIN);
  await refuse();
  const removed = ['request', 'request_line'].map(
    (table) => `DELETE FROM ${table} WHERE request_id = ${own.requestId}`,
  );
  await controls.changeData('ENGINEER', removed, phone.module);
  await phone.getDatabase(phone.module);
  expect(await phone.read('SELECT * FROM request WHERE user_def22 = ?', ID)).toEqual([]);
});

test('an order shows its refusal even if somebody else has used the phone before it was sent', async () => {
  await order();
  await handOverAndBack();
  await refuse();
  expect(await phone.read(ORDERED, ID)).toEqual([REFUSED]);
});

test('an order is not lost with its database if the storage was too full to release it for sending', async () => {
  const { Dispatcher } = await import('../../data/dispatcher');
  vi.spyOn(Dispatcher, 'commitDraft').mockRejectedValueOnce(new Error('ENOSPC'));
  await phone.order(ID);
  await handOverAndBack();
  expect([await phone.read(ORDERED, ID), await phone.statusOf(ID)]).toEqual([[WAITING], 'pending']);
});

test('an order that waits to be sent stays when the user chooses a new PIN', async () => {
  await order();
  await phone.choosePin('another');
  expect(await phone.read(ORDERED, ID)).toEqual([WAITING]);
});

const LINE = `SELECT user_def9 AS serial, syncid, cust_error_message AS error FROM request_line
  WHERE request_id = ? AND request_line = ?`;
const line = async () => (await phone.read(LINE, rma.requestId, rma.line))[0];

test('a correction is not shown as pending if it has arrived and only its answer was lost', async () => {
  // The phone's clock is ahead of the server's.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3_600_000 });
  await phone.correct(ID, rma, 'K1');
  await untilQueued(ID);
  vi.useRealTimers();
  controls.dropAnswers('/dispatcher/', 2);
  await phone.send();
  expect(await phone.statusOf(ID)).toBe('retry');
  await handOverAndBack();
  expect(await line()).toMatchObject({ serial: 'K1', syncid: null });
});

const error = async () =>
  (await phone.read('SELECT cust_error_message AS text FROM request WHERE request_id = ?', rma.requestId))[0]?.text;

describe.each([
  ['somebody else has used the phone', handOverAndBack],
  ['a new database has come', () => phone.getDatabase(phone.module)],
])('after %s', (_, happen) => {
  test('a request is still pending, and its refusal stays until the server changes the RMA', async () => {
    await phone.wish(ID, 'Cancel', rma);
    await untilQueued(ID);
    const wishes = () => phone.read('SELECT 1 FROM request_event WHERE user_def22 = ? AND sequence < 0', ID);
    await happen();
    expect(await wishes()).toHaveLength(1);

    await refuse();
    await happen();
    expect(await wishes()).toEqual([]);
    expect(await error()).toBe(REFUSAL);

    await controls.changeData(
      'ENGINEER',
      ['UPDATE request SET cust_error_status = NULL, cust_error_message = NULL'],
      phone.module,
    );
    await phone.fetchPackages();
    await happen();
    expect(await error()).toBeNull();
  });

  test('the correction of a line is still pending, and its refusal stands there with the old serial number', async () => {
    const before = await line();
    await phone.correct(ID, rma, 'K1');
    await untilQueued(ID);
    await happen();
    expect(await line()).toEqual({ serial: 'K1', syncid: 'PENDING', error: null });

    await refuse();
    await happen();
    expect(await line()).toEqual({ ...before, error: REFUSAL });
  });
});

test('an address that was entered on the phone is written again into a new database, but never twice', async () => {
  const [{ findAddress }, { withOwnAddress }, { writeRows }] = await Promise.all([
    import('./createRma/lookups'),
    import('./createRma/ownAddress'),
    import('./core/writeRows'),
  ]);
  const place = 'SE10410';
  await writeRows([
    { sql: `INSERT INTO address (address_id, city, user_def22, created_dttm) VALUES (-5, 'Kiruna', '${ID}', 'now')` },
    { sql: `INSERT INTO place_address (address_id, place_id, user_def22) VALUES (-5, '${place}', '${AGAIN}')` },
  ]);
  const address = await findAddress('-5', place);
  const count = 'SELECT (SELECT count(*) FROM address) AS addresses, (SELECT count(*) FROM place_address) AS links';
  const before = await phone.read(count);
  await writeRows(withOwnAddress(address, []));
  expect(await phone.read(count)).toEqual(before);
  await writeRows(['address', 'place_address'].map((table) => ({ sql: `DELETE FROM ${table} WHERE address_id = -5` })));
  await writeRows(withOwnAddress(address, []));
  expect(await findAddress('-5', place)).toEqual(address);
});
