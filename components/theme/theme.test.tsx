import { render, screen } from '@testing-library/react';
import { act } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import type { ThemeName } from '../../base/session';
import type { SettingsService } from '../../base/settings';

// The module keeps the current theme, so load it anew for each test.
async function freshKit() {
  vi.resetModules();
  const { getTheme, withTheme } = await import('.');
  const Shown = withTheme(({ theme }: { readonly theme: ThemeName }) => <Text>{`drawn ${theme}`}</Text>);
  return { getTheme, Shown };
}

let darkTheme: unknown;
beforeEach(() => {
  vi.doMock('../../base/settings', () => ({ SettingsService: { getSettingsValue: () => darkTheme } }));
});

test.each([
  [true, 'Dark'],
  [false, 'Light'],
  [undefined, 'Light'],
])('a part shown while the dark theme is set to %s is drawn %s at once', async (setting, theme) => {
  darkTheme = setting;
  const { getTheme, Shown } = await freshKit();
  expect(getTheme()).toBe('Dark');
  render(<Shown />);
  expect(screen.getByText(`drawn ${theme}`)).toBeInTheDocument();
  expect(getTheme()).toBe(theme);
});

test('a part uses the theme that its caller gives, and others keep theirs', async () => {
  darkTheme = true;
  const { getTheme, Shown } = await freshKit();
  render(<Shown theme="Light" />);
  expect(screen.getByText('drawn Light')).toBeInTheDocument();
  expect(getTheme()).toBe('Dark');
});

test('an empty theme counts as none', async () => {
  darkTheme = true;
  const { Shown } = await freshKit();
  render(<Shown theme="" />);
  expect(screen.getByText('drawn Dark')).toBeInTheDocument();
});

test('a setting that arrives late draws the part again', async () => {
  darkTheme = Promise.resolve(false);
  const { getTheme, Shown } = await freshKit();
  render(<Shown />);
  expect(screen.getByText('drawn Dark')).toBeInTheDocument();
  await act(async () => {});
  expect(screen.getByText('drawn Light')).toBeInTheDocument();
  expect(getTheme()).toBe('Light');
});

test('an open part keeps its theme when the user changes the setting', async () => {
  vi.doUnmock('../../base/settings');
  vi.resetModules();
  const settings = (await import('../../base/settings')).SettingsService as typeof SettingsService;
  await settings.updateSettings('preferences.darkTheme', true);
  const { withTheme } = await import('.');
  const Shown = withTheme(({ theme }: { readonly theme: ThemeName }) => <Text>{`drawn ${theme}`}</Text>);
  const { rerender } = render(<Shown key="first" />);
  await settings.updateSettings('preferences.darkTheme', false);
  rerender(<Shown key="first" />);
  expect(screen.getByText('drawn Dark')).toBeInTheDocument();
  rerender(<Shown key="second" />);
  expect(screen.getByText('drawn Light')).toBeInTheDocument();
});
