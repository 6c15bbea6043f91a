import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { InputSegment } from '../InputSegment';
import { VantorInputMultiline } from '../VantorInputMultiline';
import { VantorInputWithIcon } from '../VantorInputWithIcon';
import { VantorSecureInput } from '../VantorSecureInput';
import { VantorSignumInput } from '../VantorSignumInput';
import { messageText } from './messageText';

const type = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });

test.each([
  ['', ''],
  [[], ''],
  ['Cannot be empty. ', 'Cannot be empty. '],
  [['Cannot be empty', 'Too short'], 'Cannot be empty. Too short'],
  [['Only digits allowed. ', 'Too short. '], 'Only digits allowed. Too short. '],
])('messages %j read %j', (messages, text) => {
  expect(messageText(messages)).toBe(text);
});

test('an invalid field says why, and a valid one says nothing', () => {
  const field = (valid: boolean) => (
    <VantorInputWithIcon placeholder="Pieces" value="x" valid={valid} invalidText={['Must be an integer. ']} />
  );
  const { rerender } = render(field(false));
  expect(screen.getByText('Must be an integer.')).toBeVisible();
  expect(screen.getByLabelText('Pieces')).toBeInvalid();
  expect(screen.getByLabelText('Pieces')).toHaveAccessibleDescription('Must be an integer.');
  rerender(field(true));
  expect(screen.queryByText('Must be an integer.')).toBeNull();
});

test('only a filled field can be cleared, and a disabled one has no icons', () => {
  const onChangeText = vi.fn();
  const field = (value: string, disable = false) => (
    <VantorInputWithIcon
      value={value}
      onChangeText={onChangeText}
      disable={disable}
      showClearIcon
      onSearchPress={() => {}}
    />
  );
  const { rerender } = render(field(''));
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
  rerender(field('TU8'));
  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('');
  rerender(field('TU8', true));
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('a press anywhere on a read-only field opens its search, unless it has other icons', () => {
  const calls = { onSearchPress: vi.fn(), onDatePickPress: vi.fn() };
  const { rerender } = render(
    <VantorInputWithIcon placeholder="Place" value="Harbour" editable={false} onSearchPress={calls.onSearchPress} />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Place, Harbour' }));
  expect(calls.onSearchPress).toHaveBeenCalledOnce();

  rerender(
    <InputSegment contentDescription="Part" editable={false} valid={false} invalidText="Choose one" {...calls} />,
  );
  const part = screen.getByRole('button', { name: 'Part' });
  expect(part).toHaveAccessibleDescription('Choose one');

  rerender(<VantorInputWithIcon placeholder="Place" value="Harbour" editable={false} {...calls} />);
  fireEvent.click(screen.getByLabelText('Place'));
  expect(calls.onSearchPress).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByRole('button', { name: 'Select a date' }));
  expect(calls.onDatePickPress).toHaveBeenCalledOnce();
});

test.each([
  ['VantorSignumInput', VantorSignumInput],
  ['InputSegment', InputSegment],
])('%s shortens a long value, but not while the user changes it', (_, Field) => {
  const lines = ['1', '2', '3', '4', '5', '6'].join('\n');
  const onChangeText = vi.fn();
  render(<Field contentDescription="Units" multiline noOfLines={4} value={lines} onChangeText={onChangeText} />);
  const field = screen.getByLabelText('Units');
  expect(field).toHaveValue('1\n2\n3\n(and 3 more)');
  expect(field).toHaveStyle({ height: '100px' });
  fireEvent.focus(field);
  expect(field).toHaveValue(lines);
  type(field, `${lines}\n7`);
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith(`${lines}\n7`);
});

test.each([
  ['1\n2', undefined, 4],
  ['1\n2\n3\n4\n5\n6\n7', undefined, 7],
  [undefined, 2, 2],
])('a text area for %j has %s rows at least and %d now', (value, minRows, rows) => {
  render(<VantorInputMultiline label="Fault" value={value} minRows={minRows} />);
  expect(screen.getByLabelText('Fault')).toHaveAttribute('rows', String(rows));
});

test.each([
  ['Arabic', '\u0661\u0662'],
  ['Persian', '\u06f1\u06f2'],
  ['Hindi', '\u0967\u0968'],
])('%s digits are 0 to 9 in a field for numbers, and stay in a text', (_, digits) => {
  const onChangeText = vi.fn();
  const field = (numericOnly: boolean) => (
    <VantorInputWithIcon placeholder="Pieces" numericOnly={numericOnly} value="" onChangeText={onChangeText} />
  );
  const { rerender } = render(field(true));
  type(screen.getByLabelText('Pieces'), `+${digits}`);
  rerender(field(false));
  type(screen.getByLabelText('Pieces'), digits);
  expect(onChangeText.mock.calls).toEqual([['+12'], [digits]]);
});

test('a PIN is visible only while its eye is held', () => {
  const Pin = () => {
    const [pin, setPin] = useState('');
    return <VantorSecureInput text="PIN" value={pin} onChangeText={setPin} secureTextEntry={false} errorText={[]} />;
  };
  render(<Pin />);
  const field = screen.getByLabelText('PIN');
  type(field, '1234');
  expect(field).toHaveAttribute('type', 'password');
  const eye = screen.getByRole('button', { name: 'Show the text' });
  fireEvent.keyDown(eye, { key: 'Enter' });
  expect(field).not.toHaveAttribute('type', 'password');
  expect((field as HTMLInputElement).selectionStart).toBe(4);
  fireEvent.keyUp(eye, { key: 'Enter' });
  expect(field).toHaveAttribute('type', 'password');
});
