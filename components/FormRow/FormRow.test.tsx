import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { required, type Validator, valueMinLength } from '../Validators';
import { VantorFormInput } from '../VantorFormInput';
import { type MultiPickerItem, VantorFormMultiChoicePicker } from '../VantorFormMultiChoicePicker';

const checks = [required, 'no check' as unknown as Validator, valueMinLength(3)];

test("an invalid field shows what is wrong, or the screen's own text if there is one", () => {
  const field = (more: object) => <VantorFormInput label="Serial" value="" validate={checks} {...more} />;
  const { rerender } = render(field({ valid: false }));
  expect(screen.getByText('Cannot be empty. Must have at least 3 characters.')).toBeInTheDocument();
  rerender(field({ valid: false, invalidText: undefined }));
  expect(screen.getByText(/Cannot be empty/)).toBeInTheDocument();
  rerender(field({ valid: false, invalidText: 'Known already' }));
  expect(screen.getByText('Known already')).toBeInTheDocument();
  expect(screen.queryByText(/Cannot be empty/)).toBeNull();
  rerender(field({ valid: true }));
  expect(screen.queryByText(/Cannot be empty/)).toBeNull();
});

test('a press on a label with help opens the help', () => {
  const help = vi.fn();
  render(<VantorFormInput label="Serial" value="" helpModal={help} />);
  fireEvent.click(screen.getByText('Serial'));
  expect(help).toHaveBeenCalledTimes(1);
});

const countries = (...checked: boolean[]): MultiPickerItem[] =>
  checked.map((isChecked, index) => ({ key: `${index}`, label: `${index}`, value: index, checked: isChecked }));

test.each([
  [countries(true, true, true), 'All'],
  [countries(true, true, false), 'Selected 2 items'],
  [countries(true, false, false), 'Selected 1 item'],
  [countries(true), 'Selected 1 item'],
  [countries(false, false), 'None'],
])('the button says how many items are chosen (%#)', (items, text) => {
  render(<VantorFormMultiChoicePicker label="Countries">{items}</VantorFormMultiChoicePicker>);
  expect(screen.getByText(text)).toBeInTheDocument();
});

test('a text that the screen sets later stays until the items change', () => {
  const items = countries(true, false);
  const row = (locationButtonText: string, children: MultiPickerItem[]) => (
    <VantorFormMultiChoicePicker label="Countries" locationButtonText={locationButtonText}>
      {children}
    </VantorFormMultiChoicePicker>
  );
  const { rerender } = render(row('', items));
  rerender(row('Nordic', items));
  expect(screen.getByText('Nordic')).toBeInTheDocument();
  rerender(row('Nordic', countries(true, true)));
  expect(screen.getByText('All')).toBeInTheDocument();
});
