import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DatePicker } from '.';

const [chosen, dismissed] = [vi.fn(), vi.fn()];

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 1, 3, 17, 30) });
  render(<DatePicker label="Desired delivery date" onChoose={chosen} onDismiss={dismissed} />);
});
afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

test('the calendar opens on today, and gives the chosen day without a time', () => {
  const field = screen.getByLabelText('Desired delivery date', { selector: 'input' });
  expect(field).toHaveValue('2026-02-03');
  fireEvent.click(screen.getByText('Select'));
  fireEvent.change(field, { target: { value: '2026-03-31' } });
  fireEvent.change(field, { target: { value: '' } });
  fireEvent.click(screen.getByText('Select'));
  expect(chosen.mock.calls).toEqual([[new Date(2026, 1, 3)], [new Date(2026, 2, 31)]]);
});

test('a user who leaves the calendar has chosen nothing', () => {
  fireEvent.click(screen.getByText('Cancel'));
  expect([chosen, dismissed].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});
