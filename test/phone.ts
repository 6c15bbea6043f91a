/**
 * A phone for tests, with a sandbox of its own for the servers. The app reads its addresses while its modules load,
 * so the sandbox starts before them:
 *
 *   const sandbox = await vi.hoisted(async () => (await import('../test/phone')).startOwnSandbox());
 */
import { vi } from 'vitest';
import type { Capability } from '../base/capabilities/model';
import type { AppStore, SliceReducer } from '../base/store';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { createBrowserFetch } from '../sandbox/testing/browserFetch';
import { authorise, signIn } from '../sandbox/testing/signIn';

export async function startOwnSandbox(): Promise<Sandbox> {
  const sandbox = await startSandbox({ port: 0 });
  process.env.EXPO_PUBLIC_VANTOR_URL = `${sandbox.address}/platform`;
  process.env.EXPO_PUBLIC_NETSCALER_URL = `${sandbox.address}/gateway`;
  return sandbox;
}

/** A new session, as a sign-in brings it. */
export async function openSession(sandbox: Sandbox, store: AppStore, signum = 'ENGINEER'): Promise<void> {
  const { commonDataStateActions } = await import('../application/frame/session');
  const { fetch, accessToken, refreshToken } = await signIn(sandbox.address, signum);
  vi.stubGlobal('fetch', fetch);
  await store.dispatch(commonDataStateActions.setAuthToken(accessToken, refreshToken));
}

/** The app as it stands after somebody signed in: session, tokens and cookies are real, the screen is the home screen. */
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

/** The same phone with that module active, its database filled as the server fills it, and a capability to use there. */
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

/** A phone that was never signed in: from here on its cookies are its own. */
export const startWithoutCookies = () => vi.stubGlobal('fetch', createBrowserFetch());

/** What the identity provider answers when the user makes that choice on its page, in a browser beside the app. */
export const askIdentityProvider = (sandbox: Sandbox, choice: Readonly<Record<string, string>>) =>
  authorise(createBrowserFetch(), sandbox.address, choice);

/** The queue sends what waits, and what the server says of it comes back. */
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
