import { Logger } from '../../../base/log/Logger';
import { files } from '../../../device/files';
import type { Database } from '../../../device/sqlite';
import type { Successor } from './successor';
import { finishSwap } from './swapFiles';

const logger = new Logger('DatabaseGeneratorSynchronizer');

/** What goes on with one database file. */
export interface Slot {
  connection?: { readonly key: string; readonly database: Promise<Database> };
  /** Whether the connection stays open when nobody uses it any more. */
  staysOpen: boolean;
  readonly users: Set<object>;
  readonly running: Set<Promise<unknown>>;
  /** Set while a new file is on its way to replace this one. */
  successor?: Successor;
  /** Settles once whoever has the file to themselves is done. */
  taken?: Promise<void>;
  /** Grows with each write, and whenever the database closes: another file may then take its place. */
  changes: number;
}

const slots = new Map<string, Slot>();

function slotOf(name: string): Slot {
  const known = slots.get(name);
  if (known) return known;
  const slot: Slot = { staysOpen: false, users: new Set(), running: new Set(), changes: 0 };
  slots.set(name, slot);
  // The app may have been killed while it replaced this file.
  slot.taken = finishSwap(`${files.folders.databases}/${name}`)
    .catch((error) => logger.error(error))
    .finally(() => {
      slot.taken = undefined;
    });
  return slot;
}

export const knownDatabases = (): string[] => [...slots.keys()];

/** As long as this number stays the same, so do the rows. */
export const changesOf = (name: string): number => slots.get(name)?.changes ?? 0;

/** Whether a new file is on its way. The server may have made it already. */
export const isSuccessorExpected = (name: string): boolean => slots.get(name)?.successor !== undefined;

/** Works on a database. Others may do so at the same time, but nobody has the file to themselves meanwhile. */
export async function together<Result>(name: string, work: (slot: Slot) => Promise<Result>): Promise<Result> {
  const slot = slotOf(name);
  while (slot.taken) await slot.taken;
  const running = work(slot);
  slot.running.add(running);
  try {
    return await running;
  } finally {
    slot.running.delete(running);
  }
}

export async function disconnect(slot: Slot): Promise<void> {
  const { connection } = slot;
  slot.connection = undefined;
  slot.changes += 1;
  const database = await connection?.database.catch(() => undefined);
  await database?.close();
}

/**
 * Closes the database and works on its file. Everybody else waits until that is done, and then goes on with the file
 * that stands there.
 */
export async function alone<Result>(name: string, work: (slot: Slot) => Promise<Result>): Promise<Result> {
  const slot = slotOf(name);
  while (slot.taken) await slot.taken;
  let release = () => {};
  slot.taken = new Promise((resolve) => {
    release = resolve;
  });
  try {
    await Promise.allSettled(slot.running);
    await disconnect(slot);
    return await work(slot);
  } finally {
    slot.taken = undefined;
    release();
  }
}
