import { keyValue } from '../../device/keyValue';
import { chooseLogLevel, Logger } from '../log/Logger';
import { notifySettingsChanged } from './SettingsChangedEvents';

const logger = new Logger('SettingsStore');

const ITEM = 'SETTINGS';

export interface UserInfo {
  readonly signum: string;
  readonly name: string;
  readonly email: string;
  readonly lastLogInDate: string;
  readonly lastInitDate: string;
}

type Tree = { readonly [name: string]: unknown };

const NO_USER: UserInfo = { signum: '', name: '', email: '', lastLogInDate: '', lastInitDate: '' };

const defaults: Tree = {
  userInfo: NO_USER,
  preferences: { darkTheme: true },
  synchronization: { enableSynchronization: true, limitDataUsageOn: 5 },
  notifications: { enableNotifications: true },
  modules: { showDisabledModules: false },
  diagnostics: { debugMode: false, logsLevel: 'debug' },
  siteAnalytics: { enableSwipeGestureInReports: false },
};

/** What the pickers offer: the setting's path with "Options" behind it. Never stored. */
const options: Readonly<Record<string, readonly unknown[]>> = {
  'synchronization.limitDataUsageOnOptions': [1, 2, 3, 4, 5],
  'diagnostics.logsLevelOptions': ['trace', 'debug', 'info', 'warn', 'error'],
};

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays the stored settings over the defaults. So a setting that came with an update has its default. */
function overlay(tree: Tree, stored: Tree): Tree {
  const result: Record<string, unknown> = { ...tree };
  for (const [name, value] of Object.entries(stored)) {
    const known = result[name];
    result[name] = isTree(known) && isTree(value) ? overlay(known, value) : value;
  }
  return result;
}

function read(): Tree {
  try {
    const stored: unknown = JSON.parse(keyValue.getSync(ITEM) || '{}');
    return isTree(stored) ? overlay(defaults, stored) : defaults;
  } catch (error) {
    logger.error(error);
    return defaults;
  }
}

let settings: Tree | undefined;

const valueAt = (tree: Tree, path: string): unknown =>
  path.split('.').reduce<unknown>((found, name) => (isTree(found) ? found[name] : undefined), tree);

function take(changed: Tree): Tree {
  settings = changed;
  chooseLogLevel(valueAt(changed, 'diagnostics.logsLevel'));
  return changed;
}

const loaded = (): Tree => settings ?? take(read());

function store(changed: Tree): void {
  keyValue.setSync(ITEM, JSON.stringify(changed));
  take(changed);
}

const changedAt = (tree: Tree, [name = '', ...deeper]: readonly string[], value: unknown): Tree => {
  const child = tree[name];
  return { ...tree, [name]: deeper.length ? changedAt(isTree(child) ? child : {}, deeper, value) : value };
};

export async function getSettings(reload = false): Promise<Tree> {
  if (reload) settings = undefined;
  return loaded();
}

/** Answers at once, even before `getSettings`. The second argument is only there for callers that pass it. */
// biome-ignore lint/suspicious/noExplicitAny: each setting has its own type of value.
export function getSettingsValue(path: string, _beforeLoading?: boolean): any {
  if (Object.hasOwn(options, path)) return options[path];
  return valueAt(loaded(), path);
}

export async function updateSettings(path: string, value: unknown): Promise<void> {
  store(changedAt(loaded(), path.split('.'), value));
  notifySettingsChanged(path, value);
}

export const updateUserInfo = (record: UserInfo): Promise<void> => updateSettings('userInfo', record);

/** With `keepUser` the signed-in user's data stay. A re-initialisation drops them, too. */
export async function resetToDefault(keepUser = false): Promise<void> {
  store(keepUser ? { ...defaults, userInfo: loaded().userInfo } : defaults);
  notifySettingsChanged();
}
