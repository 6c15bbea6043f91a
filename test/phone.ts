/**
 * A phone for tests, with a sandbox of its own as the servers. The app reads their addresses while its modules load, so
 * start the sandbox first:
 *
 *   const sandbox = await vi.hoisted(async () => (await import('../test/phone')).startOwnSandbox());
 */
import { vi } from 'vitest';
import type { Capability } from '../base/capabilities/model';
import type { AppStore, SliceReducer } from '../base/store';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { createBrowserFetch, phoneCookies } from '../sandbox/testing/browserFetch';
import { Cookies } from '../sandbox/testing/cookies';
import { authorise, signIn } from '../sandbox/testing/signIn';

export { ENGINEER_ID } from '../sandbox/testing/engineerId';

export async function startOwnSandbox(): Promise<Sandbox> {
  const sandbox = await startSandbox({ port: 0 });
  process.env.EXPO_PUBLIC_VANTOR_URL = `${sandbox.address}/platform`;
  process.env.EXPO_PUBLIC_NETSCALER_URL = `${sandbox.address}/gateway`;
  return sandbox;
}

/** Opens a new session, as a sign-in does. */
export async function openSession(sandbox: Sandbox, store: AppStore, signum = 'ENGINEER'): Promise<void> {
  const { commonDataStateActions } = await import('../application/frame/session');
  const { fetch, accessToken, refreshToken } = await signIn(sandbox.address, signum);
  vi.stubGlobal('fetch', fetch);
  await store.dispatch(commonDataStateActions.setAuthToken(accessToken, refreshToken));
}

/** Opens a session on a phone of that system. Answers the phone's cookies. */
export async function openSessionOn(system: keyof typeof phoneCookies, sandbox: Sandbox): Promise<Cookies> {
  const jar = new Cookies();
  vi.stubGlobal('fetch', createBrowserFetch(jar, phoneCookies[system]));
  await signIn(sandbox.address, 'ENGINEER', fetch);
  return jar;
}

/** The app after a sign-in. Session, tokens and cookies are real, and the home screen is open. */
export async function signedInPhone(
  sandbox: Sandbox,
  signum = 'ENGINEER',
  more?: Readonly<Record<string, SliceReducer>>,
): Promise<AppStore> {
  const { createStore } = await import('./session');
  const { commonDataStateActions } = await import('../application/frame/session');
  const store = createStore(more);
  await openSession(sandbox, store, signum);
  await store.dispatch(commonDataStateActions.setLoggedUser({ signum, login: signum }));
  store.dispatch(commonDataStateActions.updateRouteState({ routeName: 'Main', params: {}, key: 'main' }));
  return store;
}

/** The business module that every user of the sandbox has. */
export const MODULE = '5d0000000000000000000001';
const PIN = 'pin-hash';

/** Also makes that module active. The server fills its database, and the capability is installed. */
export async function phoneWithModule(
  sandbox: Sandbox,
  capability: Capability,
  signum = 'ENGINEER',
): Promise<AppStore> {
  const [{ databaseApi }, { setActiveDb }, modules, { commonDataStateActions: session }, { PersistentLoggedUser }] =
    await Promise.all([
      import('../application/data/download'),
      import('../application/data/databases'),
      import('../application/data/modules'),
      import('../application/frame/session'),
      import('../application/signIn/storedUser'),
    ]);
  const { install } = await import('./screen');
  const store = await signedInPhone(sandbox, signum, install(capability));
  store.dispatch(session.updatePin(PIN));
  store.dispatch(session.setUserLoggedOnline(true));
  await store.dispatch(session.setActiveModuleId(MODULE));
  await modules.saveApplications((await modules.fetchUserModules()) ?? []);
  await modules.setActiveModuleId(MODULE);
  await databaseApi.requestDbInit(signum, MODULE, PIN);
  await databaseApi.downloadDb(signum, MODULE);
  await setActiveDb(signum, PIN, MODULE);
  await PersistentLoggedUser(signum, { login: signum });
  return store;
}

/** The same for the next test: the servers begin anew, and neither queue nor database hold anything of the last one. */
export async function anotherPhoneWithModule(sandbox: Sandbox, capability: Capability): Promise<AppStore> {
  const [{ DataAccess }, { databaseApi }] = await Promise.all([
    import('../application/data/access'),
    import('../application/data/download'),
  ]);
  await sandbox.controls.startAnew();
  await DataAccess.mongo.remove({}, true);
  await databaseApi.deleteDbIfExist('ENGINEER', MODULE);
  return phoneWithModule(sandbox, capability);
}

/** A new phone, which has no cookies yet. */
export const startWithoutCookies = () => vi.stubGlobal('fetch', createBrowserFetch());

/** Chooses that on the identity provider's page, in a browser beside the app. Gives the provider's answer. */
export const askIdentityProvider = (sandbox: Sandbox, choice: Readonly<Record<string, string>>) =>
  authorise(createBrowserFetch(), sandbox.address, choice);

/** Sends what waits in the queue, and fetches what the server has changed. */
export async function getInStep(signum = 'ENGINEER'): Promise<void> {
  const [{ config }, { synchronizeOnDemand }, { getDeviceId }, { fetchSyncDataForDevice }] = await Promise.all([
    import('../base/config'),
    import('../application/data/dispatcher/synchronization'),
    import('../application/data/modules'),
    import('../application/data/syncPackages'),
  ]);
  await synchronizeOnDemand(config.DISPATCHER_ADDRESS);
  await fetchSyncDataForDevice(getDeviceId(), signum, PIN);
}
