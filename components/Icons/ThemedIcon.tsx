import { useMemo } from 'react';
import { forEachTheme, Primary, type ThemeName, withTheme } from '../theme';
import { Glyph } from './Glyph';
import type { VantorIconProps } from './VantorIcon';

const getThemedIconStyles = forEachTheme((_, theme) => ({
  color: theme === 'Dark' ? Primary.TolvaneWhite : Primary.TolvaneBlack,
}));

interface ThemedIconProps extends VantorIconProps {
  readonly theme: ThemeName;
  readonly onPress?: () => void;
}

/** An icon in the theme's colour. With `onPress` it is a button. */
export const ThemedIcon = withTheme(({ name, theme, onPress, style, size = 24 }: ThemedIconProps) => {
  const merged = useMemo(() => [getThemedIconStyles(theme), style], [theme, style]);
  return <Glyph name={name} size={size} style={merged} onPress={onPress} />;
});
