import type { LoggedUser } from '../../../base/session';
import { disableStatisticsTracker } from '../../../base/statistics';
import { type ModalWindowState, modalWindowSlice } from '../../../components/ModalWindow';
import { keyValue } from '../../../device/keyValue';
import { secureStore } from '../../../device/secureStore';
import { backgroundTimers } from '../../../device/timers';
import { tracker } from '../../../device/tracker';
import { leaveApp, returnToApp } from '../../../test/background';
import { createStore } from '../../../test/session';
import { CodePushService, DEFAULT_APPLICATION_ID, setActiveModuleId } from '../../data/modules';
import { commonDataStateActions } from '../../frame/session';
import { getCredentialsForAutologin } from '../restart';
import { activeModuleRemovedPrompt, setUpSessionStatistics } from '.';

const user = { signum: 'ENGINEER' } as LoggedUser;

const setCookies = (...pairs: string[]) => {
  // biome-ignore lint/suspicious/noDocumentCookie: where the browser keeps what the gateway sets.
  for (const pair of pairs) document.cookie = pair;
};

test('usage statistics pass the gateway, and note when the app goes to the background and comes back', async () => {
  vi.spyOn(tracker, 'trackEvent').mockResolvedValue();
  const events = () => vi.mocked(tracker.trackEvent).mock.calls.map(([, , label]) => label);
  const cookie = vi.spyOn(tracker, 'setCookie');
  const later = vi.spyOn(backgroundTimers, 'setTimeout');
  const clear = vi.spyOn(backgroundTimers, 'clear');

  const store = createStore();
  await store.dispatch(commonDataStateActions.setLoggedUser(user));
  setCookies('NSC_TMAA=a', 'NSC_TMAS=', 'OTHER=b');
  await setUpSessionStatistics(user, true);
  expect(cookie.mock.calls).toEqual([['NSC_TMAA=a']]);
  await setUpSessionStatistics(user);

  leaveApp();
  expect(later).not.toHaveBeenCalled();
  store.dispatch(commonDataStateActions.setUserLoggedOnline(true));
  leaveApp();
  returnToApp();
  expect(events()).toEqual([
    'Login online',
    'Login offline',
    ...Array(2).fill('Minimized to the background'),
    'Resumed from the background',
  ]);
  expect(clear).toHaveBeenCalledExactlyOnceWith(later.mock.results[0]?.value);

  leaveApp();
  const [reset, after] = later.mock.lastCall ?? [];
  expect(after).toBe(150_000);
  reset?.();
  expect(cookie.mock.lastCall).toEqual([undefined]);
  disableStatisticsTracker();
});

test('a user who loses the running module is signed in again after a restart into the default one', async () => {
  const restart = vi.spyOn(CodePushService, 'restartApp').mockResolvedValue();
  const { NAME, reducer } = modalWindowSlice;
  const store = createStore({ [NAME]: reducer });
  await store.dispatch(commonDataStateActions.setLoggedUser(user));
  await setActiveModuleId('5d0000000000000000000001');

  await activeModuleRemovedPrompt(store.getState);
  expect(await keyValue.get('activeModuleId')).toBe(DEFAULT_APPLICATION_ID);
  const { buttons = [], defaultAction } = store.getState()[NAME] as ModalWindowState;
  expect(buttons.map(({ text }) => text)).toEqual(['OK']);
  expect(restart).not.toHaveBeenCalled();
  buttons[0]?.onPress?.({} as never);
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());
  expect(await getCredentialsForAutologin()).toEqual({ username: 'ENGINEER' });

  vi.spyOn(secureStore, 'get').mockRejectedValue(new Error('unreadable'));
  defaultAction?.();
  await vi.waitFor(() => expect(restart).toHaveBeenCalledTimes(2));
});
