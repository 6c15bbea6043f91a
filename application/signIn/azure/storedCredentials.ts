import { keyValue } from '../../../device/keyValue';
import { oneByOne } from '../../../device/oneByOne';
import { secureStore } from '../../../device/secureStore';

const LOGIN_CREDENTIALS_KEY = 'LOGIN_CREDENTIALS_KEY';

/** What a sign-in without network needs to know of the last one. */
export interface LoginCredentials {
  /** The user id in upper case. */
  readonly username: string;
  /** Not the PIN: says that there is one, or is empty. */
  readonly pin: string;
}

const NOBODY: LoginCredentials = { username: '', pin: '' };
const PIN_IS_SET = 'set';

/** Earlier versions of the app kept the record among the plain items. */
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
  // The next reading tries again.
  await write(safe).catch(() => undefined);
  return safe;
}

/** One after the other: each change rewrites the whole record, and a reading may. */
const inTurn = oneByOne();

export const getStoredCredentialsForLogin = (): Promise<LoginCredentials> => inTurn(read);

const change = (fields: Partial<LoginCredentials>): Promise<void> =>
  inTurn(async () => write({ ...(await read()), ...fields }));

export const updateCredentialsWithUserName = (username: string): Promise<void> => change({ username });
export const updateCredentialsWithPin = (pin: string): Promise<void> => change({ pin: pin && PIN_IS_SET });

export const isEmptyCredentials = ({ username, pin }: LoginCredentials): boolean => username === '' && pin === '';
export const isNonEmptyCredentials = (credentials: LoginCredentials): boolean => !isEmptyCredentials(credentials);
