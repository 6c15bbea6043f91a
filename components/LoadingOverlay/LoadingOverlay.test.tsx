import { act, render, screen } from '@testing-library/react';
import { LoadingOverlay } from '.';

afterEach(() => vi.useRealTimers());

test('a long wait says that it is long, and each new task starts the time again', () => {
  vi.useFakeTimers();
  const { rerender } = render(<LoadingOverlay loading infoText="Loading data" />);
  const late = () => screen.queryByText(/this takes a while/);
  act(() => vi.advanceTimersByTime(9999));
  expect(late()).toBeNull();
  act(() => vi.advanceTimersByTime(1));
  expect(late()).toBeVisible();
  rerender(<LoadingOverlay loading infoText="Installing" />);
  expect(late()).toBeNull();
});
