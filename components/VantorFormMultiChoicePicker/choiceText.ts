import { t } from '../../base/texts';

export interface MultiPickerItem {
  readonly key: string;
  readonly label: string;
  readonly value: unknown;
  readonly checked?: boolean;
}

export const getNumberOfCheckedItems = (items: readonly MultiPickerItem[]): number =>
  items.filter(({ checked }) => checked === true).length;

/** Sums up a choice for the button that opens it. */
export function choiceText(count: number, items: readonly MultiPickerItem[]): string {
  if (count === 0) return t('MultiPickerDropDown.None');
  if (count === 1) return t('MultiPickerDropDown.SelectedItem');
  if (count === items.length) return t('MultiPickerDropDown.All');
  return t('MultiPickerDropDown.SelectedItems', { numberOFSelectedItems: count });
}
