import { keyValue } from '../../../device/keyValue';
import { oneByOne } from '../../../device/oneByOne';
import { secureStore } from '../../../device/secureStore';

const LOGIN_CREDENTIALS_KEY = 'LOGIN_CREDENTIALS_KEY';

/** What a sign-in without network needs to know of the last one. */
export interface LoginCredentials {
  /** The user id in upper case. */
  readonly username: string;
  readonly pin: string;
}

const NOBODY: LoginCredentials = { username: '', pin: '' };

/** Earlier versions of the app kept the record among the plain items. */
async function moveFromPlainItems(): Promise<string | null> {
  const plain = await keyValue.get(LOGIN_CREDENTIALS_KEY);
  if (!plain) return null;
  await secureStore.set(LOGIN_CREDENTIALS_KEY, plain);
  await keyValue.remove(LOGIN_CREDENTIALS_KEY);
  return plain;
}

export async function getStoredCredentialsForLogin(): Promise<LoginCredentials> {
  const stored = (await secureStore.get(LOGIN_CREDENTIALS_KEY)) ?? (await moveFromPlainItems());
  return { ...NOBODY, ...(stored && JSON.parse(stored)) };
}

const inTurn = oneByOne();

/** One change after the other: each rewrites the whole record. */
const change = (fields: Partial<LoginCredentials>): Promise<void> =>
  inTurn(async () => {
    const credentials = { ...(await getStoredCredentialsForLogin()), ...fields };
    await secureStore.set(LOGIN_CREDENTIALS_KEY, JSON.stringify(credentials));
  });

export const updateCredentialsWithUserName = (username: string): Promise<void> => change({ username });
export const updateCredentialsWithPin = (pin: string): Promise<void> => change({ pin });

export const isEmptyCredentials = ({ username, pin }: LoginCredentials): boolean => username === '' && pin === '';
export const isNonEmptyCredentials = (credentials: LoginCredentials): boolean => !isEmptyCredentials(credentials);
