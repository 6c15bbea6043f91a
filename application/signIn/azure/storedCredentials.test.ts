import { keyValue } from '../../../device/keyValue';
import { secureStore } from '../../../device/secureStore';
import { getStoredCredentialsForLogin, updateCredentialsWithPin, updateCredentialsWithUserName } from '.';

const KEY = 'LOGIN_CREDENTIALS_KEY';
const OLD = JSON.stringify({ username: 'ENGINEER', pin: '7391' });

test.each([
  ['is chosen', () => Promise.all([updateCredentialsWithUserName('ENGINEER'), updateCredentialsWithPin('7391')])],
  ['was stored by an earlier version', () => secureStore.set(KEY, OLD)],
  ['was stored unencrypted by an even earlier one', () => keyValue.set(KEY, OLD)],
])('of a PIN that %s the phone only keeps that there is one', async (_, store) => {
  await secureStore.remove(KEY);
  await store();
  const { username, pin } = await getStoredCredentialsForLogin();
  expect(username).toBe('ENGINEER');
  expect(pin).toMatch(/./);
  expect(`${await secureStore.get(KEY)} ${pin} ${await keyValue.get(KEY)}`).not.toContain('7391');
});
