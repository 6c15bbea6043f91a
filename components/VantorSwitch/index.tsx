import { useMemo } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Switch,
  type SwitchProps,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getSwitchStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';

interface SwitchStyle extends ViewStyle {
  readonly tintColor?: string;
  readonly onTintColor?: string;
}

export interface VantorSwitchProps extends Omit<SwitchProps, 'style'> {
  readonly theme: ThemeName;
  readonly text?: string;
  readonly value?: boolean;
  /** Called with the value that the user wants. The switch keeps showing `value`. */
  readonly action?: (value: boolean) => void;
  readonly style?: {
    readonly view?: StyleProp<ViewStyle>;
    readonly text?: StyleProp<TextStyle>;
    readonly switch?: SwitchStyle;
  };
}

const layout = StyleSheet.create({
  // The row is as high as two lines.
  text: { flexShrink: 1, paddingVertical: 0 },
  disabled: { opacity: 0.4 },
  // On iOS the switch would otherwise leave its place in the row.
  platformSwitch: { alignSelf: 'auto' },
});

export const VantorSwitch = withTheme((props: VantorSwitchProps) => {
  const { theme, text, value = false, action, style, ...others } = props;
  const looks = useMemo(() => {
    const sheet = getSwitchStyles(theme);
    const { tintColor, onTintColor, ...own } = { ...sheet.switch, ...style?.switch };
    return {
      view: [sheet.view, style?.view],
      text: [sheet.text, layout.text, style?.text],
      switch: own,
      trackColor: { false: tintColor, true: onTintColor },
      thumb: sheet.switchThumb,
      thumbOn: sheet.switchThumbTint,
    };
  }, [style, theme]);

  const thumbColor = value ? looks.thumbOn : looks.thumb;
  // In a browser the thumb has a second colour.
  const browserOnly = { activeThumbColor: thumbColor };
  const platformSwitch = (
    <Switch
      style={[layout.platformSwitch, looks.switch, others.disabled && layout.disabled]}
      trackColor={looks.trackColor}
      thumbColor={thumbColor}
      {...browserOnly}
      accessibilityLabel={text}
      value={value}
      onValueChange={action}
      {...others}
    />
  );
  if (!text) return platformSwitch;
  return (
    <View style={looks.view}>
      <Text numberOfLines={2} style={looks.text}>
        {text}
      </Text>
      {platformSwitch}
    </View>
  );
});
