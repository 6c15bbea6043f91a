import { disk } from '../disk';
import { type Connection, databaseOn, unlock } from './Connection';
import type { OpenDatabase } from './contract';
import type { Engine } from './engine';

export type * from './contract';

let engine: Promise<Engine> | undefined;

/** The engine is large. It is loaded when it is first needed, which is after the sign-in screen. */
const start = async (): Promise<Engine> => {
  const [{ startEngine }, { default: binary }] = await Promise.all([import('./engine'), import('./engineBinary')]);
  return disk.change((files) => startEngine(files, binary));
};

function started(): Promise<Engine> {
  engine ??= start().catch((error) => {
    engine = undefined;
    throw error;
  });
  return engine;
}

export const openDatabase: OpenDatabase = async ({ path, key, create = false }) => {
  const { open } = await started();
  const parts = [path, `${path}-journal`];
  await disk.hold(...parts);
  let connection: Connection | undefined;
  try {
    connection = await disk.change(async (files) => {
      if (!create && !files.get(path)) throw new Error(`There is no database ${path}`);
      const opened = await open(path, create);
      await unlock(opened, key, create).catch(async (error) => {
        await opened.close();
        throw error;
      });
      return opened;
    });
  } catch (error) {
    await disk.release(...parts);
    throw error;
  }
  const database = databaseOn(connection, (work) => disk.change(work));
  return {
    ...database,
    close: async () => {
      await database.close();
      await disk.release(...parts);
    },
  };
};
