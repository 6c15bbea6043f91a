import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VantorCollapsingList } from '.';

test('a press on the title opens the list, whose items are numbered', () => {
  const calls = { onPress: vi.fn(), onDelete: vi.fn(), addAction: vi.fn() };
  render(<VantorCollapsingList title="Faults" items={['No power', 'Loud', 'Loud']} {...calls} />);
  expect(screen.queryByText('1. No power')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'New' }));
  expect(calls.addAction).toHaveBeenCalledOnce();
  expect(screen.queryByText('1. No power')).toBeNull();

  fireEvent.click(screen.getByRole('button', { name: 'Faults, 3' }));
  fireEvent.click(screen.getByText('3. Loud'));
  expect(calls.onPress).toHaveBeenCalledExactlyOnceWith('Loud');
  fireEvent.click(screen.getAllByRole('button', { name: 'Delete' })[0] as HTMLElement);
  expect(calls.onDelete).toHaveBeenCalledExactlyOnceWith('No power');
});
