import { t } from '../../base/texts';
import type { ChoiceItem } from '../VantorMultiChoicePicker';

export const getNumberOfCheckedItems = (items: readonly ChoiceItem[]): number =>
  items.filter(({ checked }) => checked === true).length;

/** The text on the button that opens the choices: how many are selected. */
export function choiceText(count: number, items: readonly ChoiceItem[]): string {
  if (count === 0) return t('MultiPickerDropDown.None');
  if (count === 1) return t('MultiPickerDropDown.SelectedItem');
  if (count === items.length) return t('MultiPickerDropDown.All');
  return t('MultiPickerDropDown.SelectedItems', { numberOFSelectedItems: count });
}
