import { keyValue } from '../../../device/keyValue';
import { type DeviceLogRow, newRow, type RowLevel } from './rows';

const ITEM = 'debug-rows';
const MOST_ROWS = 2000;
/** The rows since the long item was last written. A phone in trouble logs too often to write all rows each time. */
const LATEST_ITEM = 'debug-rows-latest';
const MOST_LATEST_ROWS = 100;
/** Rows wait this long, so that several are written at once. */
const WRITE_DELAY = 2000;

let rows: readonly DeviceLogRow[] = [];
/** How many of the last rows the long item lacks. */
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
    // If the stored log cannot be read, a new one begins.
    return [];
  }
}

async function readAll(): Promise<void> {
  const [stored, later] = await Promise.all([ITEM, LATEST_ITEM].map(readStored));
  // If the app was killed right after it had written the long item, these rows stand in both.
  const known = new Set(stored?.map(({ id }) => id));
  const missing = later?.filter(({ id }) => !known.has(id)) ?? [];
  // Rows of this run may have come before the stored ones were read. They stay behind them.
  rows = newest([...(stored ?? []), ...missing, ...rows]);
  latest += missing.length;
}

const load = () => {
  loading ??= readAll();
  return loading;
};

// Nothing in here may log: each line would cause another write.
const isStored = (item: string, list: readonly DeviceLogRow[]): Promise<boolean> =>
  keyValue.set(item, JSON.stringify(list)).then(
    () => true,
    () => false,
  );

/** On a full storage it keeps the newest rows that fit. */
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
  const isWhole = isWholeWanted || latest > MOST_LATEST_ROWS;
  isWholeWanted = false;
  if (latest === 0) return;
  if (isWhole || !(await isStored(LATEST_ITEM, rows.slice(-latest)))) await storeAll();
}

/** Writes the rows that wait. Resolves when they are stored. */
function write(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  // The writes run one after the other, or an older list could replace a newer one. The next one takes all rows along.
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
