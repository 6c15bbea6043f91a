import { keyValue } from '../../../device/keyValue';
import { type DeviceLogRow, newRow, type RowLevel } from './rows';

const ITEM = 'debug-rows';
const MOST_ROWS = 2000;
/** Rows are kept together for so long, since each write stores the whole list. */
const WRITE_DELAY = 2000;

let rows: readonly DeviceLogRow[] = [];
let loading: Promise<void> | undefined;
let lastWrite = Promise.resolve();
let nextWrite: Promise<void> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let position = 0;

const newest = (list: readonly DeviceLogRow[]) => (list.length > MOST_ROWS ? list.slice(-MOST_ROWS) : list);

async function readStored(): Promise<readonly DeviceLogRow[]> {
  try {
    const stored: unknown = JSON.parse((await keyValue.get(ITEM)) ?? '[]');
    return Array.isArray(stored) ? stored : [];
  } catch {
    // A log that cannot be read is no reason to have none from now on.
    return [];
  }
}

// What was written before the stored rows were read stays behind them.
const load = () => {
  loading ??= readStored().then((stored) => {
    rows = newest([...stored, ...rows]);
  });
  return loading;
};

/** On a full storage the newest rows that fit are kept. Nothing in here may log: each line would write again. */
async function store(): Promise<void> {
  await load();
  for (let count = rows.length; count >= 1; count = Math.floor(count / 2)) {
    try {
      await keyValue.set(ITEM, JSON.stringify(rows.slice(-count)));
      return;
    } catch {
      // Tried again with half of them.
    }
  }
}

/** Writes what is waiting; resolves when it is on the storage. */
export function flushLog(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  // One write after the other, so that an older list never replaces a newer one; one that has not begun takes all along.
  if (!nextWrite) {
    nextWrite = lastWrite.then(() => {
      nextWrite = undefined;
      return store();
    });
    lastWrite = nextWrite;
  }
  return nextWrite;
}

export function addRow(level: RowLevel, message: unknown): void {
  position += 1;
  rows = newest([...rows, newRow(level, message, position)]);
  // The app may be about to end.
  if (level === 'fatal') void flushLog();
  else timer ??= setTimeout(() => void flushLog(), WRITE_DELAY);
}

/** The whole log, oldest row first. */
export async function getAllLoggs(): Promise<readonly DeviceLogRow[]> {
  await load();
  return rows;
}
