import { type Database, openDatabase as openFile } from '../../../device/sqlite';
import type { DatabaseDescriptor } from './DatabaseDescriptor';
import { alone, disconnect, knownDatabases, type Slot, together } from './databaseGate';
import { getDatabaseLibraryPath } from './dbFileLocations';
import { noteAddedRows } from './successor';

/** Counts what may change rows. A call counts when it has ended, whether or not it has failed. */
function countChanges(database: Database, slot: Slot): Database {
  const counted = async <Result>(work: Promise<Result>): Promise<Result> => {
    try {
      return await work;
    } finally {
      slot.changes += 1;
    }
  };
  return {
    ...database,
    run: (sql, parameters) => {
      const running = database.run(sql, parameters);
      return /^\s*select\b/i.test(sql) ? running : counted(running);
    },
    transaction: (statements) => counted(database.transaction(statements)),
    script: (statements) => counted(database.script(statements)),
  };
}

/** Everybody shares one connection: a phone takes a good part of a second to derive the key. */
async function connect(slot: Slot, descriptor: DatabaseDescriptor): Promise<Database> {
  const { name, key } = descriptor;
  if (slot.connection && slot.connection.key !== key) throw new Error(`This key does not open the database ${name}`);
  slot.connection ??= {
    key,
    database: openFile({ path: `${getDatabaseLibraryPath()}/${name}`, key }).then((database) =>
      countChanges(
        noteAddedRows(database, () => slot.successor),
        slot,
      ),
    ),
  };
  const { connection } = slot;
  try {
    return await connection.database;
  } catch (error) {
    if (slot.connection === connection) slot.connection = undefined;
    throw error;
  }
}

/** Opens the database where it is not open, and works on it. It stays open until somebody closes it. */
export const withOpenDatabase = <Result>(
  descriptor: DatabaseDescriptor,
  work: (database: Database) => Promise<Result>,
): Promise<Result> =>
  together(descriptor.name, async (slot) => {
    slot.staysOpen = true;
    return work(await connect(slot, descriptor));
  });

/** An open database. If its file is replaced, the next work is done on the new file. */
export interface OpenedDatabase {
  readonly descriptor: DatabaseDescriptor;
  use<Result>(work: (database: Database) => Promise<Result>): Promise<Result>;
}

/** Fails when the file is missing or the key does not open it; never makes a file. */
export const openDatabase = (descriptor: DatabaseDescriptor): Promise<OpenedDatabase> =>
  together(descriptor.name, async (slot) => {
    await connect(slot, descriptor);
    const opened: OpenedDatabase = {
      descriptor,
      use: (work) => together(descriptor.name, async () => work(await connect(slot, descriptor))),
    };
    slot.users.add(opened);
    return opened;
  });

/** Runs all statements or none. They have no parameters. */
export const executeTransactionOnSpecifiedDb = (statements: readonly string[], opened: OpenedDatabase): Promise<void> =>
  opened.use((database) => database.script(statements));

/** The last user to close a database closes its connection. */
export const closeDatabase = (opened: OpenedDatabase): Promise<void> =>
  together(opened.descriptor.name, async (slot) => {
    slot.users.delete(opened);
    if (slot.users.size === 0 && !slot.staysOpen) await disconnect(slot);
  });

const closeByName = (name: string): Promise<void> =>
  alone(name, async (slot) => {
    slot.staysOpen = false;
  });

/** Closes the named databases, or all of them, even those in use. */
export async function closeDatabases(descriptors?: readonly Pick<DatabaseDescriptor, 'name'>[]): Promise<void> {
  const names = descriptors ? descriptors.map(({ name }) => name) : knownDatabases();
  await Promise.all(names.map(closeByName));
}
