import { files } from '../../../device/files';
import { openDatabase as openFile } from '../../../device/sqlite';
import { DataAccess } from '../access';
import {
  checkCredentials,
  clearInstallationId,
  createError,
  databaseName,
  generateDbEncryptionKey,
  getActiveDb,
  getDbDownloadLocation,
  getInstallationId,
  setActiveDb,
} from '.';

const USER = 'ENGINEER';
const PIN = 'pin-hash';
const MODULE = '000000000000000000000000';

async function makeFile(path: string, content: string, pin = PIN) {
  const key = await generateDbEncryptionKey(USER, pin, MODULE);
  const database = await openFile({ path, key, create: true });
  await database.script(['CREATE TABLE content (text)', `INSERT INTO content VALUES ('${content}')`]);
  await database.close();
  return key;
}

test('only the PIN that made a database opens it, even while it is in use', async () => {
  expect(getActiveDb()).toEqual({});
  await expect(DataAccess.sql.fetchDataFromLocalStorage('SELECT 1')).rejects.toThrow('signed in');
  expect(await checkCredentials(USER, PIN, MODULE)).toBe(false);
  await makeFile(getDbDownloadLocation(USER, MODULE), 'first');
  await setActiveDb(USER, PIN, MODULE);
  const read = () => DataAccess.sql.fetchDataFromLocalStorage('SELECT text FROM content');
  expect(await read()).toEqual([{ text: 'first' }]);
  expect(await checkCredentials(USER, 'wrong', MODULE)).toBe(false);
  expect(await checkCredentials(USER, PIN, MODULE)).toBe(true);
  await setActiveDb(USER, 'wrong', MODULE);
  await expect(read()).rejects.toThrow();
  await setActiveDb(USER, PIN, MODULE);
  expect(await read()).toEqual([{ text: 'first' }]);
});

test('an installation keeps its id, and a new one opens no old database', async () => {
  await clearInstallationId();
  expect(await generateDbEncryptionKey(USER, '', MODULE)).toBe('');
  expect(localStorage.getItem('INSTALLATION_INSTANCE')).toBeNull();
  const [first, second] = await Promise.all([getInstallationId(), getInstallationId()]);
  expect(second).toBe(first);
  expect(await checkCredentials(USER, PIN, MODULE)).toBe(false);
});

test('statements on the active database go where their parameters belong, all or one by one', async () => {
  await files.remove(getDbDownloadLocation(USER, MODULE));
  await makeFile(getDbDownloadLocation(USER, MODULE), 'first');
  await setActiveDb(USER, PIN, MODULE);
  const { sql } = DataAccess;
  const add = 'INSERT INTO content VALUES (?)';
  expect(
    await sql.modifyDataInLocalStorageWithTransaction([add, 'DELETE FROM content WHERE text = ?'], [['b'], ['first']]),
  ).toEqual([{ insertId: 2, rowsAffected: 1 }, { rowsAffected: 1 }]);
  await expect(sql.modifyDataInLocalStorageWithTransaction([add, 'nonsense'], [['lost'], []])).rejects.toThrow();
  const find = 'SELECT text FROM content WHERE text = ?';
  expect(await sql.fetchDataFromLocalStorageWithoutTransaction([find, find, find], [['b'], ['lost'], ['b']])).toEqual([
    [{ text: 'b' }],
    [],
    [{ text: 'b' }],
  ]);
});

test.each(['../documents/x', 'a/b', 'a\\b', '..'])('the id %j names no database', (id) => {
  expect(() => databaseName(USER, id)).toThrow('Not an id');
  expect(() => databaseName(id, MODULE)).toThrow('Not an id');
});

test('a full storage tells screens how much space is missing, another failure its reason', () => {
  const full = Object.assign(new Error('write failed: ENOSPC'), { 'Content-Length': 2.5 * 1024 * 1024 });
  const noSpace = createError(full, MODULE, 'VALIDATION_ERROR');
  expect(noSpace).toMatchObject({ type: 'NO_SPACE', message: '', applicationId: MODULE });
  expect(String(noSpace)).toBe(`Application database error, type: NO_SPACE, applicationId: ${MODULE}`);
  expect(noSpace.requiredSpace()).toBe(3);
  for (const [error, message] of [
    [new Error('broken'), 'Error: broken'],
    [{ message: 'refused' }, 'refused'],
    [{ code: 1 }, '{"code":1}'],
    [{}, '{}'],
  ]) {
    expect(String(createError(error, MODULE))).toBe(message);
  }
});
