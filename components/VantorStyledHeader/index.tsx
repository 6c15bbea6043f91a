import { type ReactNode, useMemo } from 'react';
import { StatusBar, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getStyledHeaderStyles } from '../styles';
import { Primary, type ThemeName, withTheme } from '../theme';

export interface VantorStyledHeaderProps {
  readonly theme: ThemeName;
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

const layout = StyleSheet.create({ bar: { minHeight: 56, justifyContent: 'center' } });

export const VantorStyledHeader = withTheme(({ theme, children, style }: VantorStyledHeaderProps) => {
  const merged = useMemo(() => [layout.bar, getStyledHeaderStyles(theme).header, style], [style, theme]);
  return (
    <View style={merged}>
      <StatusBar barStyle="light-content" backgroundColor={Primary.TolvaneBlack} />
      {children}
    </View>
  );
});
