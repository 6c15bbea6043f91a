import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { setNavigation } from '../../../base/holders/NavigationHolder';
import type { AppStore } from '../../../base/store';
import { createStore, fakeNavigation } from '../../../test/session';
import { type PushNotification, performOnPressActions, registerUIAction } from '../notifications';
import { loadingCounter } from '../slices/loading';
import { wrapAction } from './ActionWrapper';

let store: AppStore;
let counts: unknown[];
let shown: PushNotification[];

const { name, reducer, actions } = createSlice({
  name: 'list',
  initialState: { loading: 0 },
  reducers: {
    LOADING: (_, { payload: { result } }: PayloadAction<{ result: number }>) => {
      counts.push(result);
      return { loading: result };
    },
  },
});
const counter = loadingCounter({ name, reducer }, (result) => actions.LOADING({ result }));

const succeed = () => async () => {};
const fail = () => async (): Promise<void> => {
  throw new Error('No answer');
};

beforeEach(() => {
  counts = [];
  shown = [];
  store = createStore({ [name]: reducer });
  registerUIAction('showPushNotification', (notification) => ({ type: 'shown', at: shown.push(notification) }));
  registerUIAction('removePushNotification', ({ eventId }) => {
    shown = shown.filter((notification) => notification.eventId !== eventId);
    return { type: 'removed' };
  });
});

test('a failed action ends its spinner, is logged once and shown, and the next try removes the notice', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const load = (action: typeof fail) =>
    wrapAction(action()).withLoadingState(counter).onExceptionWithErrorNotification().toAction();

  await store.dispatch(load(fail));
  expect(counts).toEqual([1, 0]);
  expect(log).toHaveBeenCalledExactlyOnceWith('[ActionWrapper] No answer');
  expect(shown).toMatchObject([
    { title: 'Error', message: 'Unknown error has occured', notificationType: 'error', localNotification: true },
  ]);

  await store.dispatch(load(succeed));
  expect(counts).toEqual([1, 0, 1, 0]);
  expect(shown).toEqual([]);
});

test.each([
  ['Try later', 'Try later'],
  [async (error: unknown) => `Reason: ${(error as Error).message}`, 'Reason: No answer'],
])('a notice says what the caller made of the failure', async (message, expected) => {
  await store.dispatch(wrapAction(fail()).onExceptionWithWarningNotification(message).toAction());
  expect(shown).toMatchObject([{ title: 'Warning', message: expected }]);
});

test('pressing the notice of a failure opens a report of it', async () => {
  const navigation = fakeNavigation();
  setNavigation(navigation);
  await store.dispatch(wrapAction(fail()).onExceptionWithErrorNotification('Try later').toAction());
  const [notice = {}] = shown;
  performOnPressActions(notice.eventId, notice);

  expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('FeedbackView', {
    subject: 'Error',
    content: 'Try later',
    attachLogs: true,
  });
});

test('the user reads of a success, and whoever dispatched the action gets its failure', async () => {
  const save = (action: typeof fail) => wrapAction(action()).onSuccessWithNotification('Saved').toAction();
  await store.dispatch(save(succeed));
  expect(shown).toMatchObject([{ title: 'Success', message: 'Saved' }]);
  await expect(store.dispatch(save(fail))).rejects.toThrow('No answer');

  const onFailure = vi.fn();
  await store.dispatch(wrapAction(fail()).onExceptionWithAction(onFailure, false).toAction());
  expect(onFailure).toHaveBeenCalledExactlyOnceWith(new Error('No answer'));
});
