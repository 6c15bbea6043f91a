import { type StyleProp, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable, withDebounce } from '../Touchables';
import { Fonts, type ThemeName, themedStyles, withTheme } from '../theme';

export const getHorizontalButtonStyles = themedStyles((colors) => ({
  button: {
    height: 30,
    minWidth: '100%',
    paddingHorizontal: 10,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    borderWidth: 0,
    borderColor: colors.border,
    backgroundColor: 'transparent',
    elevation: 0,
  },
  buttonText: { fontFamily: Fonts.OndreaBold, fontSize: 14, textAlign: 'right', color: colors.text },
}));

export interface VantorHorButtonProps {
  readonly theme: ThemeName;
  readonly text: string;
  readonly onPress: () => unknown;
  readonly style?: { readonly button?: StyleProp<ViewStyle>; readonly buttonText?: StyleProp<TextStyle> };
}

/** A flat button over the whole width, with its text at the end. */
export const VantorHorButton = withDebounce(
  withTheme(({ theme, text, onPress, style }: VantorHorButtonProps) => {
    const styles = { ...getHorizontalButtonStyles(theme), ...style };
    return (
      <Touchable style={styles.button} hitSlop={7} onPress={onPress}>
        <Text style={styles.buttonText}>{text}</Text>
      </Touchable>
    );
  }),
  1000,
);
