import { fireEvent, render, screen } from '@testing-library/react';
import { act, useState } from 'react';
import { Keyboard, Platform, TextInput } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { TextField } from '../TextInputs/TextField';
import { VantorFooterButton } from '../VantorFooterButton';

const seen: unknown[] = [];
vi.mock('../../base/statistics', () => ({
  trackEventWrapper: (call: () => void, event: unknown) => () => {
    seen.push(event);
    call();
  },
}));

beforeEach(() => {
  seen.length = 0;
  vi.spyOn(Keyboard, 'dismiss').mockImplementation(() => seen.push('keyboard closed'));
});

const press = () => fireEvent.click(screen.getByRole('button'));

test('a press is counted, closes the keyboard and runs the action once, in this order', () => {
  render(<VantorFooterButton text="Order" trackingCategory="RMA" action={() => seen.push('ordered')} />);
  press();
  press();
  const counted = { category: 'RMA', action: 'Screen button pressed', label: 'Order' };
  expect(seen).toEqual([counted, 'keyboard closed', 'ordered']);
});

test('a press on a disabled button does nothing', () => {
  render(<VantorFooterButton text="Order" disabled trackingCategory="RMA" action={() => seen.push('ordered')} />);
  press();
  expect(seen).toEqual([]);
  expect(screen.getByRole('button')).toHaveAttribute('aria-disabled', 'true');
});

test('on an iPhone a press waits for what a field has become, but not for ever', () => {
  vi.useFakeTimers();
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  const Form = () => {
    const [text, setText] = useState('brokn');
    return (
      <>
        <TextField theme="Dark" accessibilityLabel="Fault" value={text} onChangeText={setText} />
        <VantorFooterButton text="Order" action={() => seen.push(text)} />
      </>
    );
  };
  render(<Form />);
  const field = screen.getByLabelText('Fault');
  // The browser's toolkit names this function otherwise.
  Object.assign(TextInput.State, { currentlyFocusedInput: () => document.activeElement === field });
  act(() => field.focus());
  press();
  fireEvent.change(field, { target: { value: 'broken' } });
  expect(seen).toEqual(['keyboard closed']);
  act(() => field.blur());
  act(() => vi.advanceTimersByTime(1));
  expect(seen).toEqual(['keyboard closed', 'broken']);

  act(() => field.focus());
  act(() => vi.advanceTimersByTime(300));
  press();
  act(() => vi.advanceTimersByTime(300));
  expect(seen).toHaveLength(4);
  vi.useRealTimers();
});
