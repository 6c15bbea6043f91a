import { openDatabaseAsync } from 'expo-sqlite';
import { addressOf, nativeFile } from '../files/nativeFile';
import { oneByOne } from '../oneByOne';
import { type Connection, changesRows, databaseOn, unlock } from './Connection';
import type { OpenDatabase, Row } from './contract';

export type * from './contract';

export const openDatabase: OpenDatabase = async ({ path, key, create = false }) => {
  if (!create && !nativeFile(path).exists) throw new Error(`There is no database ${path}`);
  // An iPhone would take a path for an address, and look for "%20" in place of its blanks.
  const address = addressOf(path);
  const slash = address.lastIndexOf('/');
  const handle = await openDatabaseAsync(address.slice(slash + 1), { useNewConnection: true }, address.slice(0, slash));

  const connection: Connection = {
    run: async (sql, parameters) => {
      const statement = await handle.prepareAsync(sql);
      try {
        const result = await statement.executeAsync<Row>([...parameters]);
        const rows = await result.getAllAsync();
        const changes = changesRows(sql);
        const rowsAffected = changes.rows ? result.changes : 0;
        return { rows, rowsAffected, insertId: changes.inserts && rowsAffected ? result.lastInsertRowId : undefined };
      } finally {
        await statement.finalizeAsync();
      }
    },
    execute: (sql) => handle.execAsync(sql),
    close: () => handle.closeAsync(),
  };
  try {
    await unlock(connection, key, create);
  } catch (error) {
    await connection.close();
    throw error;
  }
  return databaseOn(connection, oneByOne());
};
