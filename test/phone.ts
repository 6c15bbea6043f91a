/**
 * A phone for tests, with a sandbox of its own for the servers. The app reads its addresses while its modules load,
 * so the sandbox starts before them:
 *
 *   const sandbox = await vi.hoisted(async () => (await import('../test/phone')).startOwnSandbox());
 */
import { configureStore } from '@reduxjs/toolkit';
import { vi } from 'vitest';
import { setStore } from '../base/holders/storeHolder';
import type { Navigation } from '../base/navigation';
import type { AppStore, SliceReducer } from '../base/store';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { createBrowserFetch } from '../sandbox/testing/browserFetch';
import { signIn } from '../sandbox/testing/signIn';

export async function startOwnSandbox(): Promise<Sandbox> {
  const sandbox = await startSandbox({ port: 0 });
  process.env.EXPO_PUBLIC_VANTOR_URL = `${sandbox.address}/platform`;
  process.env.EXPO_PUBLIC_NETSCALER_URL = `${sandbox.address}/gateway`;
  return sandbox;
}

/** A store of the session slice, and more when they are given, held for code outside screens. */
export async function createStore(more: Readonly<Record<string, SliceReducer>> = {}): Promise<AppStore> {
  const { commonDataState } = await import('../application/frame/session');
  const { registerInfrastructureModules } = await import('../application/frame/registerInfrastructureModules');
  const store = configureStore({
    reducer: { commonDataState: commonDataState.reducer, ...more },
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  }) as unknown as AppStore;
  setStore(store);
  registerInfrastructureModules();
  return store;
}

/** The app as it stands after somebody signed in: session, tokens and cookies are real, the screen is the home screen. */
export async function signedInPhone(sandbox: Sandbox, signum = 'ENGINEER'): Promise<AppStore> {
  const store = await createStore();
  const { commonDataStateActions } = await import('../application/frame/session');
  const { fetch, accessToken, refreshToken } = await signIn(sandbox.address, signum);
  vi.stubGlobal('fetch', fetch);
  await store.dispatch(commonDataStateActions.setAuthToken(accessToken, refreshToken));
  await store.dispatch(commonDataStateActions.setLoggedUser({ signum, login: signum }));
  store.dispatch(commonDataStateActions.updateRouteState({ routeName: 'Main', params: {}, key: 'main' }));
  return store;
}

/** A phone that nobody has signed in to, and that never kept a cookie. */
export const takeAwayCookies = () => vi.stubGlobal('fetch', createBrowserFetch());

/** A navigation that only notes what it is told. */
export const fakeNavigation = (routeName = 'Main') => ({
  state: { routeName, params: {}, key: routeName },
  navigate: vi.fn<Navigation['navigate']>(),
  goBack: vi.fn<Navigation['goBack']>(),
  reset: vi.fn<Navigation['reset']>(),
  setParams: vi.fn<Navigation['setParams']>(),
  getParam: <T>(_name: string, fallback?: T) => fallback as T,
  openDrawer: vi.fn(),
  closeDrawer: vi.fn(),
  isFocused: () => true,
  addListener: () => () => {},
});
