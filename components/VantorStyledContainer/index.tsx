import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getStyledContainerStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';

export interface VantorStyledContainerProps {
  readonly theme: ThemeName;
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

const layout = StyleSheet.create({ area: { flex: 1 } });

/** The background of a screen. It does not scroll. */
export const VantorStyledContainer = withTheme(({ theme, children, style }: VantorStyledContainerProps) => (
  <View style={[layout.area, getStyledContainerStyles(theme).content, style]}>{children}</View>
));
