import { sliceOf } from '../../../base/store';
import { createStore } from '../../../test/session';
import { modulesListUiActions as actions } from './messages';
import { type ModulesListState, modulesListSlice } from './slice';

const { name, reducer } = modulesListSlice;

const { hideMessageTimeout, showError, spinnerDescription, toggleSpinner } = actions;

const open = () => {
  const store = createStore({ [name]: reducer });
  return { store, state: () => sliceOf(store.getState(), modulesListSlice) };
};

afterEach(() => vi.useRealTimers());

const errors = ['1', '2'];

type Change = Parameters<typeof toggleSpinner>;
type Case = [what: string, before: Change, change: Change, after: Partial<ModulesListState>];

test.each<Case>([
  ['appears and clears the errors', [], [true], { isSpinnerVisible: true, errors: [] }],
  [
    'disappears and keeps them',
    [true, 'Busy'],
    [false],
    { isSpinnerVisible: false, spinnerDescription: 'Busy', errors },
  ],
  [
    'disappears without its text',
    [true, 'Busy'],
    [false, ''],
    { isSpinnerVisible: false, spinnerDescription: '', errors },
  ],
  [
    'takes another text',
    [true, 'Busy'],
    [true, 'Later'],
    { isSpinnerVisible: true, spinnerDescription: 'Later', errors },
  ],
  ['flips', [true, 'Busy'], [], { isSpinnerVisible: false, spinnerDescription: '', errors }],
])('the spinner %s', (_, before, change, after) => {
  const { store, state } = open();
  if (before.length > 0) store.dispatch(toggleSpinner(...before));
  for (const error of errors) store.dispatch(showError(error));
  store.dispatch(toggleSpinner(...change));
  expect(state()).toMatchObject(after);
});

test('a message disappears after a while, but a newer one stays its full time', () => {
  vi.useFakeTimers();
  const { store, state } = open();
  for (const error of ['1', '2', '3', '4']) store.dispatch(showError(error));
  expect(state().errors).toEqual(['2', '3', '4']);
  hideMessageTimeout(store.dispatch);
  store.dispatch(showError('5'));
  vi.advanceTimersByTime(10_000);
  expect(state().errors).toEqual(['3', '4', '5']);
  hideMessageTimeout(store.dispatch);
  vi.advanceTimersByTime(10_000);
  expect(state().errors).toEqual([]);

  store.dispatch(spinnerDescription('Busy'));
  hideMessageTimeout(store.dispatch);
  vi.advanceTimersByTime(10_000);
  expect(state()).toMatchObject({ isSpinnerVisible: true, spinnerDescription: 'Busy' });
});
