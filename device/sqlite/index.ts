import { openDatabaseAsync } from 'expo-sqlite';
import { addressOf, nativeFile } from '../files/nativeFile';
import { onceMore } from '../onceMore';
import { oneByOne } from '../oneByOne';
import { type Connection, changesRows, databaseOn, unlock } from './Connection';
import type { OpenDatabase, Row } from './contract';
import { working } from './rest';

export type * from './contract';

const open: OpenDatabase = async ({ path, key, create = false }) => {
  if (!create && !nativeFile(path).exists) throw new Error(`There is no database ${path}`);
  // An iPhone would take a path for an address, and look for "%20" in place of its blanks.
  const address = addressOf(path);
  const slash = address.lastIndexOf('/');
  const folder = address.slice(0, slash);
  const name = address.slice(slash + 1);
  const handle = await onceMore(() => openDatabaseAsync(name, { useNewConnection: true }, folder));

  const connection: Connection = {
    // Only a statement that gives back rows asks for more after it has run, so none changes anything twice.
    run: (sql, parameters) =>
      onceMore(async () => {
        const statement = await handle.prepareAsync(sql);
        try {
          const result = await statement.executeAsync<Row>([...parameters]);
          const rows = await result.getAllAsync();
          const changes = changesRows(sql);
          const rowsAffected = changes.rows ? result.changes : 0;
          return { rows, rowsAffected, insertId: changes.inserts && rowsAffected ? result.lastInsertRowId : undefined };
        } finally {
          // It has done its work, or has already said why not.
          await statement.finalizeAsync().catch(() => {});
        }
      }),
    execute: (sql) => onceMore(() => handle.execAsync(sql)),
    close: () => onceMore(() => handle.closeAsync()),
  };
  try {
    await unlock(connection, key, create);
  } catch (error) {
    await connection.close();
    throw error;
  }
  const inTurn = oneByOne();
  return databaseOn(connection, (work) => inTurn(() => working(work)));
};

export const openDatabase: OpenDatabase = (which) => working(() => open(which));
