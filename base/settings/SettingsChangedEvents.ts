import { Logger } from '../log/Logger';
import { callIfFunc } from '../utils/CallbackUtil';

const logger = new Logger('SettingsChangedEvents');

// biome-ignore lint/suspicious/noExplicitAny: each setting has its own type of value.
export type SettingsHandler = (value?: any) => unknown;

interface Entry {
  readonly settingsName: string;
  readonly handlers: SettingsHandler[];
}

let entries: readonly Entry[] = [];

const entryOf = (path: string) => entries.find(({ settingsName }) => settingsName === path);

export function removeHandler(path: string, handler?: SettingsHandler): Entry | undefined {
  const entry = entryOf(path);
  if (!entry) return undefined;
  if (!handler) {
    entries = entries.filter((other) => other !== entry);
  } else if (entry.handlers.includes(handler)) {
    entry.handlers.splice(entry.handlers.indexOf(handler), 1);
  }
  return entry;
}

/** A handler that is added twice to the same path is called once. */
export function addHandler(path: string, handler: SettingsHandler): void {
  if (!path || !handler) return;
  const entry = removeHandler(path, handler);
  if (entry) entry.handlers.push(handler);
  else entries = [...entries, { settingsName: path, handlers: [handler] }];
}

function call(handler: SettingsHandler, values: [] | [unknown]): void {
  const answer = callIfFunc(handler, ...values);
  if (answer instanceof Promise) answer.catch((error) => logger.warn(error));
}

/** Tells the handlers of a setting its new value. Without a path it tells every handler that something has changed. */
export function notifySettingsChanged(path?: string, value?: unknown): void {
  const concerned = path ? entries.filter(({ settingsName }) => settingsName === path) : entries;
  for (const handler of concerned.flatMap(({ handlers }) => handlers)) call(handler, path ? [value] : []);
}
