import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { type ChoiceItem, VantorMultiChoicePicker } from '.';

const SITES = [
  { key: '1', value: 1, label: 'Harbour' },
  { key: '2', value: 2, label: 'Airport', checked: true },
  { key: '3', value: 3, label: 'Harbour' },
];
const getNumberOfCheckedItems = (items: readonly ChoiceItem[]) => items.filter(({ checked }) => checked).length;

test('options with the same name are checked together, and the screen gets the choice when the list closes', () => {
  const told: unknown[][] = [];
  const tell =
    (name: string) =>
    (...values: unknown[]) =>
      void told.push([name, ...values]);
  const picker = (children: readonly ChoiceItem[]) => (
    <VantorMultiChoicePicker
      showModal
      toggleModal={tell('toggleModal')}
      setSelectedItems={tell('setSelectedItems')}
      setButtonText={tell('setButtonText')}
      getNumberOfCheckedItems={getNumberOfCheckedItems}
    >
      {children}
    </VantorMultiChoicePicker>
  );
  const { rerender } = render(picker(SITES));
  fireEvent.click(screen.getAllByRole('checkbox', { name: 'Harbour' })[0] as HTMLElement);
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(3);
  fireEvent.keyDown(screen.getByRole('checkbox', { name: 'Airport' }), { key: ' ' });
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);

  fireEvent.click(screen.getByTestId('ChoiceSheet.Backdrop'));
  const chosen = SITES.map((site) => ({ ...site, checked: site.label === 'Harbour' }));
  expect(told).toEqual([['toggleModal'], ['setSelectedItems', chosen], ['setButtonText', 2, chosen]]);

  told.length = 0;
  const others = [{ key: '4', value: 4, label: 'Stadium', checked: true }];
  rerender(picker(others));
  expect(told).toEqual([['setButtonText', 1, others]]);
  expect(screen.getByRole('checkbox', { name: 'Stadium' })).toBeChecked();
});
