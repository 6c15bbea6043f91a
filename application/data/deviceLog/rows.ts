import { maskSecrets } from '../../../base/log/maskSecrets';
import { newUuid } from '../../../device/random';

export interface DeviceLogRow {
  readonly id: string;
  /** When it was written, ISO 8601. */
  readonly timeStamp: string;
  readonly level: RowLevel;
  readonly message: string;
  /** How the log viewer shows it. */
  readonly color: string;
  readonly lengthAtInsertion: number;
}

export type RowLevel = 'debug' | 'log' | 'info' | 'error' | 'fatal';

/** For each function of the console, the level of the rows that it leaves. */
export const rowLevels = {
  trace: 'debug',
  dir: 'debug',
  debug: 'debug',
  log: 'log',
  info: 'info',
  warn: 'error',
  error: 'fatal',
} as const satisfies Readonly<Record<string, RowLevel>>;

export type ConsoleFunction = keyof typeof rowLevels;

const colors: Readonly<Record<RowLevel, string>> = {
  debug: '#A0A0A0',
  log: '#FFF',
  info: '#0082F0',
  error: '#FF8C0A',
  fatal: '#FF3232',
};

const isConsoleFunction = (name: string): name is ConsoleFunction => Object.hasOwn(rowLevels, name);
export const rowLevelOf = (name: string): RowLevel => (isConsoleFunction(name) ? rowLevels[name] : 'debug');

function messageText(message: unknown): string {
  if (typeof message === 'string') return message;
  if (message instanceof Error) return message.stack ?? String(message);
  try {
    return JSON.stringify(message) ?? String(message);
  } catch {
    // A record that contains itself has no JSON text.
    return String(message);
  }
}

/** One dumped answer of the server must not push the rest of the log out of the storage. */
const LONGEST_MESSAGE = 10_000;

export function newRow(level: RowLevel, message: unknown, position: number): DeviceLogRow {
  return {
    id: newUuid(),
    timeStamp: new Date().toISOString(),
    level,
    // No secret should get as far as this. If one does, it is masked here.
    message: maskSecrets(messageText(message).slice(0, LONGEST_MESSAGE)),
    color: colors[level],
    lengthAtInsertion: position,
  };
}
