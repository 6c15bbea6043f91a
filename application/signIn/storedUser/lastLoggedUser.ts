import { DataAccess } from '../../data/access';

export const LOGGED_USER_KEY = '@loggedUser';
/** Earlier versions of the app kept the name here. */
export const USERNAME_KEY = '@Username:key';

const items = DataAccess.async;

/** What the app keeps of the last signed-in user, for a sign-in without network. A field without value is absent. */
export interface SavedLoggedUser {
  readonly signum?: string;
  readonly login?: string;
  readonly email?: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly phone?: string;
  /** These two come from the user's module database. */
  readonly personId?: unknown;
  readonly region?: string;
}

export const getLoggedUserAsync = (): Promise<SavedLoggedUser | ''> =>
  items.getGlobalItem<SavedLoggedUser>(LOGGED_USER_KEY);

const readField = async (field: 'login' | 'signum'): Promise<string> => {
  const user = await getLoggedUserAsync();
  return (user || undefined)?.[field] || '';
};

export const getLastLoginAsync = (): Promise<string> => readField('login');
export const getLastSignumAsync = (): Promise<string> => readField('signum');

/** When nobody is stored, anybody may sign in. */
const isNobodyElse = (stored: string, asked: string) => !stored || stored === asked;

export const compareWithLastLoginAsync = async (login: string): Promise<boolean> =>
  isNobodyElse(await getLastLoginAsync(), login);
export const compareWithLastSignumAsync = async (signum: string): Promise<boolean> =>
  isNobodyElse(await getLastSignumAsync(), signum);

export async function resetLoggedUserAsync(): Promise<void> {
  await items.removeGlobalItem(USERNAME_KEY);
  await items.removeGlobalItem(LOGGED_USER_KEY);
}

export const lastLoggedUser = {
  getLoggedUserAsync,
  getLastLoginAsync,
  getLastSignumAsync,
  compareWithLastLoginAsync,
  compareWithLastSignumAsync,
  resetLoggedUserAsync,
};
