import { files } from '../files';
import { openDatabase } from '.';

test('first', async () => {
  const db = await openDatabase({ path: '/databases/a.db', key: "it's", create: true });
  await db.script(['CREATE TABLE t (id INTEGER PRIMARY KEY, s TEXT)']);
  console.log(await db.run('INSERT INTO t (s) VALUES (?)', ['x']));
  console.log(await db.run('SELECT * FROM t'));
  await db.close();
  console.log(
    await files.size('/databases/a.db'),
    new TextDecoder().decode((await files.read('/databases/a.db')).slice(0, 15)),
  );
  await expect(openDatabase({ path: '/databases/a.db', key: 'no' })).rejects.toThrow();
  const again = await openDatabase({ path: '/databases/a.db', key: "it's" });
  console.log(await again.run('SELECT * FROM t'));
});
