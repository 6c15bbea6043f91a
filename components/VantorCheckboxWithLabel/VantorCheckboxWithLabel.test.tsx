import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VantorCheckboxWithLabel } from '.';

test('a press on box or label, or by the space bar, is reported once, and only the caller checks the box', () => {
  const onPress = vi.fn();
  const box = (checked: boolean) => (
    <VantorCheckboxWithLabel label="Do not show again" checked={checked} onPress={onPress} errorText={['Choose one']} />
  );
  const { rerender } = render(box(false));
  fireEvent.click(screen.getByText('Do not show again'));
  expect(onPress).toHaveBeenCalledTimes(1);
  fireEvent.keyDown(screen.getByRole('checkbox'), { key: ' ' });
  fireEvent.keyDown(screen.getByRole('checkbox'), { key: ' ', repeat: true });
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  expect(screen.getByText('Choose one')).toBeVisible();
  rerender(box(true));
  expect(screen.getByRole('checkbox', { name: 'Do not show again' })).toBeChecked();
});
