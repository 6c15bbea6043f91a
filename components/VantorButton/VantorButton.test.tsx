import { fireEvent, render, screen } from '@testing-library/react';
import { Keyboard } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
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
