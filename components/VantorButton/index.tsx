import { useMemo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { getButtonStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { ButtonPattern, type ButtonProps } from './ButtonPattern';

export interface VantorButtonProps extends ButtonProps {
  readonly theme: ThemeName;
  readonly style?: { readonly opacity?: StyleProp<ViewStyle>; readonly text?: StyleProp<TextStyle> };
}

const { height } = StyleSheet.create({ height: { height: 48 } });

export const VantorButton = withTheme(({ theme, style, ...button }: VantorButtonProps) => {
  const looks = useMemo(() => {
    const sheet = getButtonStyles(theme);
    return { sheet, area: [sheet.buttonOpacity, style?.opacity], label: [sheet.buttonText, style?.text] };
  }, [style, theme]);
  return <ButtonPattern {...button} {...looks} size={height} />;
});
