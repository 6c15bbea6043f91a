import { View } from 'react-native';
import { glyphLabel, VantorIcon } from '../Icons';
import { getIconButtonStyles } from '../styles';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';

export interface VantorIconButtonProps {
  readonly theme: ThemeName;
  /** The name of a glyph. */
  readonly iconSource: string;
  readonly onPress: () => unknown;
  readonly onLongPress?: () => unknown;
  /** What the button does, for screen readers. */
  readonly contentDescription?: string;
}

/** A glyph as a button. Every press counts: its callers guard what must not run twice. */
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
