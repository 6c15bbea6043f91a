import { keyValue } from '../../../device/keyValue';
import { type DeviceLogRow, newRow, type RowLevel } from './rows';

const ITEM = 'debug-rows';
const MOST_ROWS = 2000;
/** The rows since that item was last written: it is long, and a phone in trouble has something to tell every second. */
const LATEST_ITEM = 'debug-rows-latest';
const MOST_LATEST_ROWS = 100;
/** Rows are kept together for so long, to be written at once. */
const WRITE_DELAY = 2000;

let rows: readonly DeviceLogRow[] = [];
/** How many of them, the last ones, the long item lacks. */
let latest = 0;
let loading: Promise<void> | undefined;
let lastWrite = Promise.resolve();
let nextWrite: Promise<void> | undefined;
let isWholeWanted = false;
let timer: ReturnType<typeof setTimeout> | undefined;
let position = 0;

const newest = (list: readonly DeviceLogRow[]) => (list.length > MOST_ROWS ? list.slice(-MOST_ROWS) : list);

async function readStored(item: string): Promise<readonly DeviceLogRow[]> {
  try {
    const stored: unknown = JSON.parse((await keyValue.get(item)) ?? '[]');
    return Array.isArray(stored) ? stored : [];
  } catch {
    // A log that cannot be read is no reason to have none from now on.
    return [];
  }
}

async function readAll(): Promise<void> {
  const [stored, later] = await Promise.all([ITEM, LATEST_ITEM].map(readStored));
  // An app that was killed after it had written the long item left them in both.
  const known = new Set(stored?.map(({ id }) => id));
  const missing = later?.filter(({ id }) => !known.has(id)) ?? [];
  // What was written before the stored rows were read stays behind them.
  rows = newest([...(stored ?? []), ...missing, ...rows]);
  latest += missing.length;
}

const load = () => {
  loading ??= readAll();
  return loading;
};

// Nothing in here may log: each line would write again.
const isStored = (item: string, list: readonly DeviceLogRow[]): Promise<boolean> =>
  keyValue.set(item, JSON.stringify(list)).then(
    () => true,
    () => false,
  );

/** On a full storage the newest rows that fit are kept. */
async function storeAll(): Promise<void> {
  const all = rows;
  const added = latest;
  for (let count = all.length; count >= 1; count = Math.floor(count / 2)) {
    if (!(await isStored(ITEM, all.slice(-count)))) continue;
    latest -= added;
    await keyValue.remove(LATEST_ITEM).catch(() => {});
    return;
  }
}

async function store(): Promise<void> {
  await load();
  if (latest === 0) return;
  const isWhole = isWholeWanted || latest > MOST_LATEST_ROWS;
  isWholeWanted = false;
  if (isWhole || !(await isStored(LATEST_ITEM, rows.slice(-latest)))) await storeAll();
}

/** Writes what is waiting; resolves when it is on the storage. */
function write(): Promise<void> {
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

/** Puts the whole log into its one long item. */
export function flushLog(): Promise<void> {
  isWholeWanted = true;
  return write();
}

export function addRow(level: RowLevel, message: unknown): void {
  position += 1;
  rows = newest([...rows, newRow(level, message, position)]);
  latest += 1;
  // The app may be about to end.
  if (level === 'fatal') void write();
  else timer ??= setTimeout(() => void write(), WRITE_DELAY);
}

/** The whole log, oldest row first. */
export async function getAllLoggs(): Promise<readonly DeviceLogRow[]> {
  await load();
  return rows;
}
