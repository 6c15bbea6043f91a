import { type StyleProp, View, type ViewStyle } from 'react-native';
import { glyphLabel, VantorIcon } from '../Icons';
import { TolvaneToolbarMenuStyles as styles } from '../styles';
import { Touchable } from '../Touchables';

export interface VantorToolbarButtonProps {
  readonly iconName: string;
  readonly onPress?: () => unknown;
  readonly style?: StyleProp<ViewStyle>;
  /** Tells screen readers what the button does. */
  readonly contentDescription?: string;
}

// The button is small, so it also reacts to presses this far outside.
const REACH = 7;
const reach: ViewStyle = { position: 'absolute', top: -REACH, right: -REACH, bottom: -REACH, left: -REACH };

/** An icon button at the right end of a screen's header. */
export const VantorToolbarButton = ({ iconName, onPress, style, contentDescription }: VantorToolbarButtonProps) => (
  <Touchable
    style={[style, styles.headerIcon]}
    hitSlop={REACH}
    accessibilityLabel={contentDescription ?? glyphLabel(iconName)}
    onPress={onPress}
  >
    <View style={reach} />
    <VantorIcon name={iconName} size={20} style={styles.iconColor} />
  </Touchable>
);
