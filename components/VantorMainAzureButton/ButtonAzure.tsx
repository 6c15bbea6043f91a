import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { type ThemeName, withTheme } from '../theme';
import { ButtonPattern, type ButtonProps } from '../VantorButton/ButtonPattern';
import { isNumber } from './isNumber';
import { getButtonAzureStyles } from './styles';

interface ButtonAzureProps extends ButtonProps {
  readonly theme: ThemeName;
  readonly fontSize?: number;
  readonly style?: {
    readonly opacity?: StyleProp<ViewStyle>;
    readonly text?: StyleProp<TextStyle>;
    readonly marginLeft?: number;
    readonly marginRight?: number;
  };
}

/** A text button. Its height comes from the element around it. */
export const ButtonAzure = withTheme(({ theme, style, fontSize, ...button }: ButtonAzureProps) => {
  const sheet = getButtonAzureStyles(theme);
  const margins = {
    marginLeft: isNumber(style?.marginLeft) ? style.marginLeft : 4,
    marginRight: isNumber(style?.marginRight) ? style.marginRight : 4,
  };
  return (
    <ButtonPattern
      {...button}
      sheet={sheet}
      area={[sheet.buttonOpacity, style?.opacity, margins]}
      label={[sheet.buttonText, style?.text, isNumber(fontSize) && { fontSize }]}
    />
  );
});
