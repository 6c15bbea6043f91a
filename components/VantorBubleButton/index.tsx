import { memo, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '../Touchables';
import { CommonColors, Fonts } from '../theme';

export const BubleButtonStyles = StyleSheet.create({
  container: { position: 'absolute', bottom: 10, right: 10 },
  button: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.buttonPrimary,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.35)',
  },
  label: {
    fontFamily: Fonts.Ondrea,
    fontSize: 12,
    lineHeight: 12,
    textAlign: 'center',
    color: CommonColors.textOnColors,
  },
});

export interface VantorBubleButtonProps {
  readonly text: string;
  readonly onPress: () => unknown;
  readonly visible: boolean;
  readonly styles?: {
    readonly container?: StyleProp<ViewStyle>;
    readonly button?: StyleProp<ViewStyle>;
    readonly label?: StyleProp<TextStyle>;
  };
  /** Screen readers say this instead of the text. */
  readonly contentDescription?: string;
}

// Android cuts off letters that are as high as their line.
const noLineHeight: TextStyle = Platform.OS === 'android' ? { lineHeight: undefined } : {};

/** A round button that floats over the lower right corner. */
export const VantorBubleButton = memo((props: VantorBubleButtonProps) => {
  const { text, onPress, visible, contentDescription } = props;
  // Build the styles only once, since lists draw this button at every scroll.
  const [styles] = useState(() => ({
    container: [BubleButtonStyles.container, props.styles?.container],
    button: [BubleButtonStyles.button, props.styles?.button],
    label: [BubleButtonStyles.label, props.styles?.label, noLineHeight],
  }));
  if (!visible) return null;
  return (
    <View style={styles.container}>
      <Touchable style={styles.button} accessibilityLabel={contentDescription} onPress={onPress}>
        <Text allowFontScaling={false} style={styles.label}>
          {text}
        </Text>
      </Touchable>
    </View>
  );
});
