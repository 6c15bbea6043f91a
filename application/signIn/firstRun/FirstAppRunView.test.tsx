import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { deviceInformation } from '../../../device/info';
import { createStore, fakeNavigation } from '../../../test/session';
import FirstAppRunView from './FirstAppRunView';
import { firstAppRunActions } from './firstAppRunActions';
import { firstRunSlice } from './slice';

function open(freeMegabytes = 100) {
  vi.spyOn(deviceInformation, 'freeDiskStorage').mockResolvedValue(freeMegabytes * 1024 * 1024);
  const store = createStore({ [firstRunSlice.name]: firstRunSlice.reducer });
  const navigation = fakeNavigation('FirstAppRunView');
  const { unmount } = render(
    <Provider store={store}>
      <FirstAppRunView navigation={navigation} />
    </Provider>,
  );
  return { store, navigation, unmount };
}

const pin = (number: 1 | 2) => screen.getByTestId(`pin${number}Input`);
const type = (number: 1 | 2, value: string) => fireEvent.change(pin(number), { target: { value } });
const said = (number: 1 | 2) => pin(number).closest('div:has([aria-live])')?.querySelector('[aria-live]')?.textContent;

const SHORT = 'Must have at least 4 characters. ';
const DIGITS = 'Only digits allowed. ';
const DIFFERENT = 'Pin and Repeat Pin should be equal!';

test.each([
  ['12a4', '', `${DIGITS}${DIFFERENT}`, `Cannot be empty. ${SHORT}${DIFFERENT}`],
  ['123', '123', SHORT, SHORT],
  ['1234', '4321', DIFFERENT, DIFFERENT],
  ['12 4', '12 4', DIGITS, DIGITS],
  ['1234', '1234', '', ''],
])('the PINs "%s" and "%s"', (first, second, saidOfFirst, saidOfSecond) => {
  const start = vi.spyOn(firstAppRunActions, 'initApplication').mockReturnValue(async () => undefined);
  vi.useFakeTimers();
  const { navigation } = open();
  type(2, second);
  type(1, first);
  expect([said(1), said(2)]).toEqual([saidOfFirst, saidOfSecond]);

  fireEvent.click(screen.getByTestId('saveButton'));
  vi.advanceTimersByTime(500);
  vi.useRealTimers();
  if (saidOfFirst) expect(start).not.toHaveBeenCalled();
  else expect(start).toHaveBeenCalledExactlyOnceWith(navigation);
});

test('"Save" on an untouched form says what is missing', () => {
  open();
  expect(said(1)).toBeFalsy();
  fireEvent.click(screen.getByTestId('saveButton'));
  expect([said(1), said(2)]).toEqual([`Cannot be empty. ${SHORT}`, `Cannot be empty. ${SHORT}`]);
});

test('a phone without space only offers the way back, and forgets that when the screen closes', async () => {
  const { store, unmount } = open(29);
  const before = store.getState()[firstRunSlice.name];
  expect(await screen.findByText('Back To Login')).toBeVisible();
  expect(screen.queryByTestId('pin1Input')).toBeNull();
  expect(await screen.findByRole('dialog')).toHaveTextContent(/less than 30 MB.*Initialization cannot be performed/);
  unmount();
  expect(store.getState()[firstRunSlice.name]).toEqual(before);
});
