import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ThemeName } from '../../base/session';
import { Colors, type ThemeColorSet } from './palette';

export type StyleTable = Readonly<Record<string, ViewStyle | TextStyle | ImageStyle>>;

/** Holds one value for each theme. Each is made when it is first needed, and then kept. */
export function forEachTheme<Value>(make: (colors: ThemeColorSet, theme: ThemeName) => Value) {
  const values: Partial<Record<ThemeName, Value>> = {};
  return (theme: ThemeName): Value => {
    values[theme] ??= make(theme === 'Dark' ? Colors.dark : Colors.light, theme);
    return values[theme];
  };
}

/**
 * One group of styles in both themes, as in
 * `export const getNoteStyles = themedStyles((colors) => ({ text: { color: colors.text } }));`
 */
export const themedStyles = <const Table extends StyleTable>(
  make: (colors: ThemeColorSet, theme: ThemeName) => Table,
): ((theme: ThemeName) => Table) => forEachTheme((colors, theme) => StyleSheet.create(make(colors, theme)) as Table);
