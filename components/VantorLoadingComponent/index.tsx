import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { LoadingIcon } from '../LoadingIcon';
import { getLoadingComponentStyles } from '../styles';
import { useSpoken } from '../Text/spoken';
import { type ThemeName, withTheme } from '../theme';

export interface LoadingProgress {
  readonly infoText?: string | null;
  readonly step?: number | null;
  readonly maxStep?: number | null;
}

export interface VantorLoadingComponentProps extends LoadingProgress {
  readonly theme: ThemeName;
  readonly showIcon?: boolean;
  readonly style?: { readonly StepText?: StyleProp<TextStyle>; readonly InfoText?: StyleProp<TextStyle> };
}

/** Shows that something is loading, and how far it is. */
export function VantorLoadingComponentNoThemable(props: VantorLoadingComponentProps) {
  const { theme, infoText, step, maxStep, showIcon = true, style } = props;
  const styles = getLoadingComponentStyles(theme);
  const spoken = useSpoken(infoText ?? '');
  return (
    <View style={styles.View} role="status" {...spoken}>
      {showIcon && <LoadingIcon theme={theme} />}
      {Boolean(step && maxStep) && <Text style={[styles.StepText, style?.StepText]}>{`${step}/${maxStep}`}</Text>}
      {Boolean(infoText) && <Text style={[styles.InfoText, style?.InfoText]}>{infoText}</Text>}
    </View>
  );
}

export { VantorLoadingComponentNoThemable as LoadingComponent };

export const VantorLoadingComponent = withTheme(VantorLoadingComponentNoThemable);
