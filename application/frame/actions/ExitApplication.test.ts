import type { ModalWindowState } from '../../../components/ModalWindow';
import { modalWindowSlice } from '../../../components/ModalWindow';
import { appProcess } from '../../../device/app';
import { codeUpdates } from '../../../device/codeUpdates';
import { backgroundTimers } from '../../../device/timers';
import { createStore } from '../../../test/session';
import { addExecuteBeforeExit, exitApplication } from './ExitApplication';

const isClosed = () => document.body.textContent?.includes('The app is closed');

test('the app asks before it closes, and then cleans up even if some of that fails', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', vi.fn().mockRejectedValue(new TypeError('no network')));
  const store = createStore({ [modalWindowSlice.NAME]: modalWindowSlice.reducer });
  const modal = () => store.getState()[modalWindowSlice.NAME] as ModalWindowState;
  const press = (text: string) =>
    modal()
      .buttons?.find((button) => button.text === text)
      ?.onPress?.({} as never);

  const done: string[] = [];
  addExecuteBeforeExit(() => Promise.reject(new Error('broken')));
  addExecuteBeforeExit(async () => done.push('cleaned up'));
  const tick = vi.fn();
  backgroundTimers.setInterval(tick, 1000 * 60);

  await exitApplication(true);
  expect(modal()).toMatchObject({ isModalVisible: true, title: 'Confirm exit' });
  await press('No');
  expect(done).toEqual([]);

  await press('Yes');
  expect(done).toEqual(['cleaned up']);
  expect(isClosed()).toBe(true);
  await vi.advanceTimersByTimeAsync(10 * 60 * 1000);
  expect(tick).not.toHaveBeenCalled();
  vi.useRealTimers();
});

test('on a phone that only puts the app aside, it starts anew', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', vi.fn().mockRejectedValue(new TypeError('no network')));
  vi.spyOn(appProcess, 'endsOnExit', 'get').mockReturnValue(false);
  const restart = vi.spyOn(codeUpdates, 'restart').mockResolvedValue();
  await exitApplication();
  await vi.advanceTimersByTimeAsync(2000);
  expect(restart).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
