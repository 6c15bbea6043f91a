import { render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { VantorFooterButton } from '../VantorFooterButton';
import { VantorStyledFooter } from '.';

const platform = Platform.OS;
afterEach(() => {
  Platform.OS = platform;
});

/** The texts of the buttons, line by line, and the footer's height. */
function drawn() {
  const lineOf = (button: HTMLElement) => button.parentElement as HTMLElement;
  const lines = [...new Set(screen.getAllByRole('button').map(lineOf))];
  const frame = lines[0]?.parentElement?.parentElement as HTMLElement;
  return { lines: lines.map(({ children }) => [...children].map((b) => b.textContent)), height: frame.style.height };
}

const button = (text: string, row?: number) => <VantorFooterButton key={text} text={text} row={row} />;

test.each([
  ['web', '100px'],
  ['ios', '140px'],
] as const)('buttons are in the rows that they name; on %s two rows are %s high', (os, height) => {
  Platform.OS = os as typeof Platform.OS;
  render(<VantorStyledFooter>{[button('Order', 1), button('Clear', 0), false, button('Save', 0)]}</VantorStyledFooter>);
  expect(drawn()).toEqual({ lines: [['Clear', 'Save'], ['Order']], height });
});

test('an empty row between others still counts for the height', () => {
  render(<VantorStyledFooter>{[button('Clear', 0), button('Order', 2)]}</VantorStyledFooter>);
  expect(drawn()).toEqual({ lines: [['Clear'], ['Order']], height: '150px' });
});

test('if one button has no row, all buttons are in one line', () => {
  render(<VantorStyledFooter>{[button('Clear', 0), button('Order')]}</VantorStyledFooter>);
  expect(drawn()).toEqual({ lines: [['Clear', 'Order']], height: '' });
});
