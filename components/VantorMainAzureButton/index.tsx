import { Keyboard, View } from 'react-native';
import { isFunction } from '../../base/utils/CallbackUtil';
import { type ThemeName, withTheme } from '../theme';
import type { ButtonProps } from '../VantorButton/ButtonPattern';
import { ButtonAzure } from './ButtonAzure';
import { isNumber } from './isNumber';
import { getMainButtonAzureStyles } from './styles';

export interface VantorMainAzureButtonProps extends ButtonProps {
  readonly theme: ThemeName;
  readonly primary?: boolean;
  readonly height?: number;
  readonly width?: number;
  readonly marginLeft?: number;
  readonly marginRight?: number;
  readonly fontSize?: number;
}

const isLength = (value: unknown): value is number => isNumber(value) && value > 0;

/** The main button of the sign-in screen. */
export const VantorMainAzureButton = withTheme((props: VantorMainAzureButtonProps) => {
  const { theme, primary = false, height, width, marginLeft, marginRight, action, ...button } = props;
  const styles = getMainButtonAzureStyles(theme);
  const press = () => {
    Keyboard.dismiss();
    if (isFunction(action)) action();
  };
  return (
    <View style={[styles.container, isLength(height) && { height }, isLength(width) && { width }]}>
      <ButtonAzure
        {...button}
        theme={theme}
        action={press}
        style={{
          opacity: [styles.buttonOpacity, primary ? styles.primaryButtonOpacity : styles.secondaryButtonOpacity],
          text: primary ? styles.primaryButtonText : styles.secondaryButtonText,
          marginLeft,
          marginRight,
        }}
      />
    </View>
  );
});
