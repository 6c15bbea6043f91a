import { fireEvent, render, screen, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VantorFormPicker } from '../VantorFormPicker';
import { VantorPicker } from '.';

const tracked = vi.hoisted(() => vi.fn());
vi.mock('../../base/statistics', () => ({ trackEvent: tracked }));

const REPORTS = [
  { key: 'a', value: 1, label: 'Returns' },
  { key: 'b', value: 2, label: 'Fault rate' },
];

const NAMELESS = { key: 'c', value: 3, label: null };

const choose = (label: string) => {
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(within(screen.getByRole('dialog')).getByText(label));
};

test.each([
  [330, 40, 40],
  [350, 14, 14],
  [350, 15, 12],
  [375, 16, 13],
  [420, 19, 16],
  [430, 40, 40],
])('on a window %d wide, a label of %d letters shows %d', (width, length, shown) => {
  const label = 'x'.repeat(length);
  expect(VantorPicker.processSelectedLabel(width, label)).toBe(shown === length ? label : `${'x'.repeat(shown)}..`);
});

test('a choice is shown, reported and counted', () => {
  const onValueChange = vi.fn();
  render(
    <VantorPicker onValueChange={onValueChange} trackingCategory="Insights" name="report">
      {REPORTS}
    </VantorPicker>,
  );
  expect(screen.getByText('Returns')).toBeVisible();
  choose('Fault rate');
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(screen.getByText('Fault rate')).toBeVisible();
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(2);
  const event = { category: 'Insights', action: 'Filter value selected: report', label: 'Fault rate', value: 1 };
  expect(tracked).toHaveBeenCalledExactlyOnceWith(event);
});

test('screen readers call a picker in a form by the label of its row', () => {
  render(
    <VantorFormPicker label="Report:" contentDescription="reportSelector">
      {REPORTS}
    </VantorFormPicker>,
  );
  expect(screen.getByTestId('reportSelector')).toHaveAccessibleName('Report:, Returns');
});

test('the user can search the options, and leave without choosing', () => {
  const onValueChange = vi.fn();
  render(<VantorPicker onValueChange={onValueChange}>{[...REPORTS, NAMELESS]}</VantorPicker>);
  fireEvent.click(screen.getByRole('button'));
  const sheet = within(screen.getByRole('dialog'));
  fireEvent.change(sheet.getByLabelText('Type to search'), { target: { value: ' RATE ' } });
  expect(sheet.queryByText('Returns')).toBeNull();
  expect(sheet.getByText('Fault rate')).toBeVisible();
  fireEvent.click(sheet.getByText('Cancel'));
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(onValueChange).not.toHaveBeenCalled();
});

test("the value from the screen is shown at once, and replaces the user's last choice", () => {
  const picker = (selectedValue: string) => (
    <VantorPicker selectedValue={selectedValue} onValueChange={() => {}}>
      {REPORTS}
    </VantorPicker>
  );
  const { rerender } = render(picker('Fault rate'));
  expect(screen.getByText('Fault rate')).toBeVisible();
  choose('Returns');
  rerender(picker('Fault rate'));
  expect(screen.getByText('Fault rate')).toBeVisible();
});

test('a code is shown by its label, and disappears when the form is cleared', () => {
  const picker = (selectedValue: string) => (
    <VantorPicker noInitialValue selectedValue={selectedValue} contentDescription="Report">
      {REPORTS}
    </VantorPicker>
  );
  const { rerender } = render(picker('2'));
  expect(screen.getByRole('button')).toHaveAccessibleName('Report, Fault rate');
  rerender(picker('PDF'));
  expect(screen.getByText('PDF')).toBeVisible();
  choose('Returns');
  rerender(picker(''));
  expect(screen.getByRole('button')).toHaveAccessibleName('Report');
});

test('when the screen asks for a reset, the first label returns and the request ends', () => {
  const ClearWholePicker = vi.fn();
  const picker = (pickerState: boolean, noInitialValue = false) => (
    <VantorPicker pickerState={pickerState} noInitialValue={noInitialValue} ClearWholePicker={ClearWholePicker}>
      {REPORTS}
    </VantorPicker>
  );
  const { rerender } = render(picker(false));
  choose('Fault rate');
  rerender(picker(true));
  expect(screen.getByText('Returns')).toBeVisible();
  expect(ClearWholePicker).toHaveBeenCalledExactlyOnceWith(false);
  rerender(picker(false, true));
  rerender(picker(true, true));
  expect(screen.queryByText('Returns')).toBeNull();
  expect(ClearWholePicker).toHaveBeenCalledOnce();
});

test('a disabled picker does not open', () => {
  render(<VantorPicker disable>{REPORTS}</VantorPicker>);
  fireEvent.click(screen.getByText('Returns'));
  expect(screen.queryByRole('dialog')).toBeNull();
});
