import { View } from 'react-native';
import { glyphLabel, VantorIcon } from '../Icons';
import { getIconButtonStyles } from '../styles';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';

export interface VantorIconButtonProps {
  readonly theme: ThemeName;
  /** The name of an icon. */
  readonly iconSource: string;
  readonly onPress: () => unknown;
  readonly onLongPress?: () => unknown;
  /** Tells screen readers what the button does. */
  readonly contentDescription?: string;
}

/** An icon that is a button. It accepts every press, so the caller must guard an action that may not run twice. */
export const VantorIconButton = withTheme((props: VantorIconButtonProps) => {
  const { theme, iconSource, onPress, onLongPress, contentDescription } = props;
  const styles = getIconButtonStyles(theme);
  return (
    <Touchable
      style={styles.touchableOpactiy}
      accessibilityLabel={contentDescription ?? glyphLabel(iconSource)}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      <View style={styles.view}>
        <VantorIcon name={iconSource} size={24} style={styles.image} />
      </View>
    </Touchable>
  );
});
