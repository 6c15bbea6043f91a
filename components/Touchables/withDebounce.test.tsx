import { fireEvent, render, screen } from '@testing-library/react';
import { act } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Touchable, TouchableOpacityDebounce300, TouchableWithoutFeedbackDebounce, withDebounce } from '.';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const press = (text = 'Save') => fireEvent.click(screen.getByText(text));
const wait = (time: number) => act(() => vi.advanceTimersByTime(time));

test('a double tap calls the handler once, and a later press calls it again', () => {
  const save = vi.fn();
  render(
    <TouchableOpacityDebounce300 onPress={save}>
      <Text>Save</Text>
    </TouchableOpacityDebounce300>,
  );
  press();
  wait(200);
  press();
  expect(save).toHaveBeenCalledTimes(1);
  // The time counts from the press that was accepted, not from the one that was ignored.
  wait(100);
  press();
  expect(save).toHaveBeenCalledTimes(2);
  expect(save).toHaveBeenCalledWith();
});

test.each([
  [undefined, undefined, 500],
  [undefined, 0, 500],
  [undefined, 100, 100],
  [300, 1000, 300],
])('made with %s and given %s, it waits %s ms', (timeout, debounceTimeout, expected) => {
  const Guarded = withDebounce(Touchable, timeout);
  const save = vi.fn();
  render(
    <Guarded onPress={save} debounceTimeout={debounceTimeout}>
      <Text>Save</Text>
    </Guarded>,
  );
  press();
  wait(expected - 1);
  press();
  expect(save).toHaveBeenCalledTimes(1);
  wait(1);
  press();
  expect(save).toHaveBeenCalledTimes(2);
});

test('both ways of pressing share one wait, and the newest handler is called', () => {
  const Both = withDebounce(({ onPress, action }: { onPress?: () => void; action?: () => void }) => (
    <>
      <Text onPress={onPress}>press</Text>
      <Text onPress={action}>action</Text>
    </>
  ));
  const [first, second, action] = [vi.fn(), vi.fn(), vi.fn()];
  const { rerender } = render(<Both onPress={first} action={action} />);
  rerender(<Both onPress={second} action={action} />);
  press('press');
  press('action');
  expect([first, second, action].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0]);
});

test('after a handler that failed, the next press is accepted after the usual time', () => {
  const save = vi.fn().mockImplementationOnce(() => {
    throw new Error('disk full');
  });
  let guarded = () => {};
  const Guarded = withDebounce(({ onPress }: { onPress?: () => void }) => {
    guarded = onPress ?? guarded;
    return null;
  });
  render(<Guarded onPress={save} />);
  expect(guarded).toThrow('disk full');
  guarded();
  wait(500);
  guarded();
  expect(save).toHaveBeenCalledTimes(2);
});

test('without a handler a press does nothing and starts no wait, and no timer stays when the screen closes', () => {
  const save = vi.fn();
  const child = <Text>Save</Text>;
  const { rerender, unmount } = render(<TouchableWithoutFeedbackDebounce>{child}</TouchableWithoutFeedbackDebounce>);
  press();
  rerender(<TouchableWithoutFeedbackDebounce onPress={save}>{child}</TouchableWithoutFeedbackDebounce>);
  press();
  expect(save).toHaveBeenCalledTimes(1);
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});

test('the second half of a double tap does not press what has appeared under the finger', () => {
  const [open, order] = [vi.fn(), vi.fn()];
  render(
    <>
      <Touchable onPress={open}>
        <Text>Open</Text>
      </Touchable>
      <Touchable onPress={order}>
        <Text>Order</Text>
      </Touchable>
    </>,
  );
  const tap = (text: string, clientX: number) => fireEvent.click(screen.getByText(text), { clientX, clientY: 800 });
  tap('Open', 100);
  wait(200);
  tap('Order', 105);
  expect(order).not.toHaveBeenCalled();
  tap('Order', 300);
  wait(400);
  tap('Order', 300);
  expect(order).toHaveBeenCalledTimes(2);
});
