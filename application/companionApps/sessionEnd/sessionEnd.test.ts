import { setNavigation } from '../../../base/holders/NavigationHolder';
import { keyValue } from '../../../device/keyValue';
import { type LaunchRequest, launch } from '../../../device/launch';
import { createStore, fakeNavigation } from '../../../test/session';
import { commonDataStateActions } from '../../frame/session';
import { ExternalAppSessionEndHandler } from '.';

vi.mock('../../frame/requests/authenticated', () => ({ isAuthenticated: async () => false }));

const KNOWN = 'com.example.known';
const request = { AUTHORIZE_AGAIN_REQUEST_KEY: 'true', APP_BUNDLE_NAME_KEY: KNOWN };

test('the user is asked to sign in only for a known companion app, which cannot choose the screen', async () => {
  createStore().dispatch(commonDataStateActions.updateRouteState({ routeName: 'Main', params: {}, key: '' }));
  const navigation = fakeNavigation();
  setNavigation(navigation);
  await keyValue.set('EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY', JSON.stringify([{ packageName: KNOWN }]));
  const listeners: ((request: LaunchRequest) => void)[] = [];
  vi.spyOn(launch, 'onIntentExtras').mockImplementation((listener) => {
    listeners.push(listener);
    return () => void listeners.splice(0);
  });
  const handler = new ExternalAppSessionEndHandler();
  handler.startListeningForEvent();
  handler.startListeningForEvent();
  expect(listeners).toHaveLength(1);

  for (const extras of [
    { APP_BUNDLE_NAME_KEY: KNOWN },
    { AUTHORIZE_AGAIN_REQUEST_KEY: 'true' },
    { ...request, APP_BUNDLE_NAME_KEY: 'DevToolsView' },
  ]) {
    await handler.handleSessionEnd(extras);
  }
  expect(await handler.loadLastRequest()).toBeUndefined();
  expect(document.querySelector('dialog')).toBeNull();

  listeners[0]?.({ extras: request });
  const yes = await vi.waitFor(() => {
    const button = document.querySelector<HTMLElement>('dialog button');
    expect(button).toHaveTextContent('Yes');
    return button;
  });
  expect(await handler.loadLastRequest()).toMatchObject({ who: KNOWN, taskComplete: false });
  yes?.click();
  expect(navigation.navigate.mock.calls).toEqual([['Login', { shouldRouteGoBackAfterLoginSuccess: true }]]);
  handler.stopListeningForEvent();
  expect(listeners).toHaveLength(0);
});
