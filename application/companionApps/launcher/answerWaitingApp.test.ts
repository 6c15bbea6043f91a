import { setNavigation } from '../../../base/holders/NavigationHolder';
import { keyValue } from '../../../device/keyValue';
import { launch } from '../../../device/launch';
import { createStore, fakeNavigation } from '../../../test/session';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { commonDataStateActions } from '../../frame/session';
import { answerWhileRunning } from '.';

vi.mock('../../frame/requests/authenticated', () => ({ isAuthenticated: vi.fn() }));

const caller = 'com.example.asks';
const request = { caller, extras: { requester_bundle_id: caller, renew_cookies: true } };

test.each<[string, () => Promise<boolean>, 'answer' | 'offer']>([
  ['is answered at once while the session is open', async () => true, 'answer'],
  ['makes the app ask the user to sign in when the session has ended', async () => false, 'offer'],
  [
    'gets what the app has when there is no network',
    () => Promise.reject(new Error('Network request failed')),
    'answer',
  ],
])('a companion app that asks while the app runs %s', async (_, session, outcome) => {
  const store = createStore();
  await store.dispatch(commonDataStateActions.setLoggedUser({ signum: 'ENGINEER' }));
  store.dispatch(commonDataStateActions.updateRouteState({ routeName: 'Main', params: {}, key: '' }));
  setNavigation(fakeNavigation());
  await keyValue.set('EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY', JSON.stringify([{ packageName: caller }]));
  vi.mocked(isAuthenticated).mockImplementation(session);
  vi.spyOn(launch, 'waiting').mockResolvedValue(request);
  const answer = vi.spyOn(launch, 'answer').mockResolvedValue();

  // Nobody is signed in yet. The next sign-in will answer.
  await answerWhileRunning(request);
  expect(answer).not.toHaveBeenCalled();

  store.dispatch(commonDataStateActions.setUserLoggedOnline(true));
  await answerWhileRunning(request);
  const reply = outcome === 'answer' ? [[caller, { offline_mode: false, signum: 'ENGINEER' }]] : [];
  await vi.waitFor(() => expect(answer.mock.calls).toEqual(reply));
  const question = document.querySelector('dialog');
  expect(Boolean(question)).toBe(outcome === 'offer');
  question?.remove();
});
