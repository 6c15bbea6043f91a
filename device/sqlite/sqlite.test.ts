import { failStorage } from '../disk/testing/storage';
import { files } from '../files';
import { type Database, openDatabase } from '.';
import { databaseOn } from './Connection';

const KEY = "it's a key";

const fresh = async (path: string): Promise<Database> => {
  const database = await openDatabase({ path, key: KEY, create: true });
  await database.script(['CREATE TABLE rows (id INTEGER PRIMARY KEY, name TEXT, amount NUMERIC)']);
  return database;
};

const names = async (database: Database) =>
  (await database.run('SELECT name FROM rows ORDER BY id')).rows.map(({ name }) => name);

test('only its key opens a file, even right after it was made', async () => {
  const path = '/databases/locked.db';
  await (await openDatabase({ path, key: KEY, create: true })).close();
  for (const key of ['wrong', undefined]) await expect(openDatabase({ path, key })).rejects.toThrow();
  const database = await openDatabase({ path, key: KEY });
  await database.run('SELECT 1');
  expect(new TextDecoder().decode(await files.read(path))).not.toContain('SQLite');
});

test('a missing or empty file is no database, and opening it makes none', async () => {
  await expect(openDatabase({ path: '/databases/missing.db', key: KEY })).rejects.toThrow();
  expect(await files.exists('/databases/missing.db')).toBe(false);
  await files.write('/databases/empty.db', '');
  await expect(openDatabase({ path: '/databases/empty.db', key: KEY })).rejects.toThrow();
});

test('results tell what a statement did', async () => {
  const database = await fresh('/databases/results.db');
  const insert = "INSERT INTO rows (name) VALUES ('a'), ('b')";
  const results = [];
  for (const sql of [
    insert,
    'SELECT name FROM rows',
    "UPDATE rows SET name = 'c'",
    'INSERT INTO rows (id) SELECT 9 WHERE 0',
    'WITH old AS (SELECT 1) DELETE FROM rows WHERE id = 1',
    '-- a remark\nREPLACE INTO rows (id) VALUES (7)',
  ]) {
    const { rows, insertId, rowsAffected } = await database.run(sql);
    results.push([rows.length, insertId, rowsAffected]);
  }
  expect(results).toEqual([
    [0, 2, 2],
    [2, undefined, 0],
    [0, undefined, 2],
    [0, undefined, 0],
    [0, undefined, 1],
    [0, 7, 1],
  ]);
});

test('values come back as they went in, and a large number finds the text it stands for', async () => {
  const database = await fresh('/databases/values.db');
  const blob = new Uint8Array([0, 1, 255]);
  const { rows } = await database.run('SELECT ? AS a, ? AS b, ? AS c, ? AS d, ? AS e', [
    'ł',
    1.5,
    true,
    undefined,
    blob,
  ]);
  expect(rows).toEqual([{ a: 'ł', b: 1.5, c: 1, d: null, e: blob }]);

  await database.run("INSERT INTO rows (name, amount) VALUES ('1769850000000', ?)", [1769850000000]);
  const found = await database.run(
    'SELECT amount FROM rows WHERE name = ? AND amount = ?',
    [1769850000000, 1769850000000],
  );
  expect(found.rows).toEqual([{ amount: 1769850000000 }]);
});

test('a whole number is one to the engine, whatever the library before it makes of numbers', async () => {
  const database = await fresh('/databases/numbers.db');
  const numbers = [5, -3, 2 ** 40, true];
  const { rows } = await database.run(
    "SELECT typeof(?) || '?' AS a, typeof(?) AS b, ? = 1 << 40 AS c, ? = 1 AS d --?",
    numbers,
  );
  expect(rows).toEqual([{ a: 'integer?', b: 'integer', c: 1, d: 1 }]);
  await database.run('INSERT INTO rows (id, name, amount) VALUES (?2, ?1, ?1)', [5, 7]);
  const found = await database.run('SELECT * FROM rows WHERE name = ? AND id = ? LIMIT ?', [5, 7, 1]);
  expect(found.rows).toEqual([{ id: 7, name: '5', amount: 5 }]);

  const run = vi.fn(async () => ({ rows: [], rowsAffected: 0 }));
  await databaseOn({ run, execute: vi.fn(), close: vi.fn() }, (work) => work()).run('SELECT ?, ?, ?, ?, ?', [
    ...numbers,
    1.5,
  ]);
  expect(run).toHaveBeenCalledWith(expect.anything(), ['5', '-3', String(2 ** 40), '1', 1.5]);
});

test('a transaction is one piece: nothing comes in between, and a failure undoes all of it', async () => {
  const database = await fresh('/databases/transactions.db');
  const add = (name: string) => ({ sql: 'INSERT INTO rows (name) VALUES (?)', parameters: [name] });
  const settled = await Promise.allSettled([
    database.transaction([add('a'), add('b')]),
    database.transaction([add('lost'), { sql: 'INSERT INTO nowhere VALUES (1)' }]),
    database.run("INSERT INTO rows (name) VALUES ('c')"),
    database.script(["INSERT INTO rows (name) VALUES ('lost') -- closing remark", 'nonsense']),
    database.script(["INSERT INTO rows (name) VALUES ('d') -- closing remark", "INSERT INTO rows (name) VALUES ('e')"]),
  ]);
  expect(settled.map(({ status }) => status === 'fulfilled')).toEqual([true, false, true, false, true]);
  expect(await names(database)).toEqual(['a', 'b', 'c', 'd', 'e']);
});

test('a change that a full storage cannot take leaves everything as it was', async () => {
  const database = await fresh('/databases/full.db');
  await database.run("INSERT INTO rows (name) VALUES ('kept')");
  failStorage();
  await expect(database.run("INSERT INTO rows (name) VALUES ('lost')")).rejects.toThrow('ENOSPC');
  await database.run("INSERT INTO rows (name) VALUES ('later')");
  expect(await names(database)).toEqual(['kept', 'later']);
  expect((await database.run('PRAGMA integrity_check')).rows).toEqual([{ integrity_check: 'ok' }]);
});
