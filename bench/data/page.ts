import 'expo';
import { configureStore } from '@reduxjs/toolkit';
import { generateDbEncryptionKey, getDbDownloadLocation } from '../../application/data/databases';
import { Dispatcher } from '../../application/data/dispatcher';
import { synchronizeOnDemand } from '../../application/data/dispatcher/synchronization';
import { executeSyncPackages } from '../../application/data/syncPackages/executeSyncPackages';
import { commonDataState, commonDataStateActions } from '../../application/frame/session';
import { config } from '../../base/config';
import { setStore } from '../../base/holders/storeHolder';
import type { AppStore } from '../../base/store';
import { BlockFiles } from '../../device/disk/BlockFiles';
import { answerOf } from '../../device/disk/indexedDb';
import { DOCUMENTS_FILE } from '../../device/documents';
import { TABLES } from '../../device/documents/tables';
import { openDatabase as openFile } from '../../device/sqlite';
import { startEngine } from '../../device/sqlite/engine';
import binary from '../../device/sqlite/engineBinary';

const USER = 'ENGINEER';
const PIN = 'pin-hash';
const MODULE = '000000000000000000000000';

const timed = async (work: () => Promise<unknown>): Promise<number> => {
  const start = performance.now();
  await work();
  return performance.now() - start;
};

const TABLE = 'CREATE TABLE request_line (request_id TEXT, request_line NUMERIC, status TEXT, user_def22 TEXT)';
const INDEX = 'CREATE INDEX line ON request_line (user_def22)';

/** What the server sends after a busy week: new rows, and for each of them a change. */
const statements = Array.from({ length: 50_000 }, (_, index) => {
  const line = Math.floor(index / 2);
  return index % 2 === 0
    ? `INSERT INTO request_line VALUES ('${1_000_000 + line}', 1, 'OP', 'a3b0c6a4-5a52-4f4b-9d4f-${line}')`
    : `UPDATE request_line SET status = 'HR', request_line = 2 WHERE user_def22 = 'a3b0c6a4-5a52-4f4b-9d4f-${line}'`;
});

/** Measures the engine alone. It encrypts as on the phone, but keeps the data in memory and runs one long script. */
async function bareEngine(): Promise<number> {
  const engine = await startEngine(new BlockFiles(), binary);
  const database = await engine.open('/bare.db', true);
  await database.execute(`PRAGMA key = 'key'; ${TABLE}; ${INDEX}`);
  const script = `BEGIN; ${statements.join(';')}; COMMIT`;
  return timed(() => database.execute(script));
}

async function syncPackage(): Promise<number> {
  const path = getDbDownloadLocation(USER, MODULE);
  const database = await openFile({ path, key: await generateDbEncryptionKey(USER, PIN, MODULE), create: true });
  await database.script(['DROP TABLE IF EXISTS request_line', TABLE, INDEX]);
  await database.close();
  const id = String(Math.random());
  const moduleInstanceId = `phone_${MODULE}`;
  return timed(async () => {
    const { failure } = await executeSyncPackages([{ id, moduleInstanceId, queryPackages: statements }], USER, PIN);
    if (failure[0]) throw new Error(failure[0].failMessage);
  });
}

/** Fills the queue as weeks without network do. Call it before the page's first operation. */
async function fillQueue(count: number): Promise<void> {
  const database = await openFile({ path: DOCUMENTS_FILE, create: true });
  await database.script([...TABLES, 'DELETE FROM documents']);
  const operation = { op_status: 'pending', op_user: USER, content: { text: 'x'.repeat(600) } };
  await database.run(
    `WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < ?)
     INSERT INTO documents (collection, body) SELECT 'default', json_set(?, '$.op_timestamp', n) FROM numbers`,
    [count, JSON.stringify(operation)],
  );
  await database.close();
}

/** Here the network answers at once, so that only the phone's own work is measured. */
async function sendOperations(count: number): Promise<number[]> {
  const store = configureStore({ reducer: { commonDataState: commonDataState.reducer } }) as unknown as AppStore;
  setStore(store);
  const tokens = { identityToken: 'token', identityRefreshToken: 'token' };
  store.dispatch(commonDataStateActions.setLoggedUser({ signum: USER, ...tokens }));
  globalThis.fetch = async (url) => {
    const answer = new Response('{}', { headers: { 'vantor-authenticated': 'true' } });
    return Object.defineProperty(answer, 'url', { value: String(url) });
  };
  const times: number[] = [];
  for (let sent = 0; sent < count; sent += 1) {
    await Dispatcher.queueObject({ number: sent });
    times.push(await timed(() => synchronizeOnDemand(config.DISPATCHER_ADDRESS, 1)));
  }
  return times;
}

const LARGE = '/databases/large.db';

async function makeLargeDatabase(): Promise<void> {
  const database = await openFile({ path: LARGE, key: 'key', create: true });
  await database.script([
    'CREATE TABLE IF NOT EXISTS content (text)',
    `WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < 50000)
     INSERT INTO content SELECT hex(randomblob(500)) FROM numbers`,
  ]);
  await database.close();
}

const openLargeDatabase = (): Promise<number> =>
  timed(async () => {
    const database = await openFile({ path: LARGE, key: 'key' });
    await database.run('SELECT count(*) FROM content WHERE rowid = 40000');
    await database.close();
  });

/** Measures the browser alone. It reads everything that it stores for the app, which is mostly that database. */
async function bareStorage(): Promise<number> {
  const storage = await answerOf(indexedDB.open('app-files'));
  const time = await timed(() => answerOf(storage.transaction('blocks').objectStore('blocks').getAll()));
  storage.close();
  return time;
}

Object.assign(globalThis, {
  bench: { bareEngine, syncPackage, fillQueue, sendOperations, makeLargeDatabase, openLargeDatabase, bareStorage },
});
