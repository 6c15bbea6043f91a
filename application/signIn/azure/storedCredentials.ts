import { keyValue } from '../../../device/keyValue';
import { oneByOne } from '../../../device/oneByOne';
import { secureStore } from '../../../device/secureStore';
import { getLastLoginAsync } from '../storedUser';

const LOGIN_CREDENTIALS_KEY = 'LOGIN_CREDENTIALS_KEY';

/** What the phone keeps of the last sign-in, for the next one without network. */
export interface LoginCredentials {
  /** The user id in upper case. */
  readonly username: string;
  /** Says only whether there is a PIN; empty when there is none. */
  readonly pin: string;
}

const NOBODY: LoginCredentials = { username: '', pin: '' };
const PIN_IS_SET = 'set';

/** Earlier versions of the app stored the record unencrypted. */
async function moveFromPlainItems(): Promise<string | null> {
  const plain = await keyValue.get(LOGIN_CREDENTIALS_KEY);
  if (!plain) return null;
  await secureStore.set(LOGIN_CREDENTIALS_KEY, plain);
  await keyValue.remove(LOGIN_CREDENTIALS_KEY);
  return plain;
}

const write = (credentials: LoginCredentials): Promise<void> =>
  secureStore.set(LOGIN_CREDENTIALS_KEY, JSON.stringify(credentials));

/** Earlier versions also kept the PIN itself. */
async function read(): Promise<LoginCredentials> {
  const stored = (await secureStore.get(LOGIN_CREDENTIALS_KEY)) ?? (await moveFromPlainItems());
  const credentials: LoginCredentials = { ...NOBODY, ...(stored && JSON.parse(stored)) };
  if (!credentials.pin || credentials.pin === PIN_IS_SET) return credentials;
  const safe = { ...credentials, pin: PIN_IS_SET };
  // If this fails, the next call of `read` tries again.
  await write(safe).catch(() => undefined);
  return safe;
}

/** Some Android phones can't read their secrets any more. The app still knows its user, and the PIN proves itself. */
async function lastUser(): Promise<LoginCredentials> {
  const username = await getLastLoginAsync();
  return { username, pin: username && PIN_IS_SET };
}

/** Changes wait for each other, since each one rewrites the whole record. So do readings, which may rewrite it too. */
const inTurn = oneByOne();

export const getStoredCredentialsForLogin = (): Promise<LoginCredentials> => inTurn(() => read().catch(lastUser));

const change = (fields: Partial<LoginCredentials>): Promise<void> =>
  inTurn(async () => write({ ...(await read()), ...fields }));

export const updateCredentialsWithUserName = (username: string): Promise<void> => change({ username });
export const updateCredentialsWithPin = (pin: string): Promise<void> => change({ pin: pin && PIN_IS_SET });

export const isEmptyCredentials = ({ username, pin }: LoginCredentials): boolean => username === '' && pin === '';
export const isNonEmptyCredentials = (credentials: LoginCredentials): boolean => !isEmptyCredentials(credentials);
