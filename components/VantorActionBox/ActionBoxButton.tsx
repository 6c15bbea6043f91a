import { StyleSheet, Text } from 'react-native';
import { FontAwesomeIcon, type FontAwesomeName } from '../Icons';
import { ActionBoxStyles as styles } from '../styles';
import { Touchable, withDebounce } from '../Touchables';
import { Fonts } from '../theme';

export interface BoxAction {
  /** Every action needs a title of its own, even if an icon is shown instead. */
  readonly title: string;
  /** The name of an icon from Font Awesome. */
  readonly icon?: FontAwesomeName;
  readonly onPress?: () => unknown;
}

const layout = StyleSheet.create({
  withIcon: { width: 50, height: 50 },
  withTitle: { width: 140, height: 50 },
  title: { fontFamily: Fonts.Ondrea, textAlign: 'center' },
});

export const ActionBoxButton = withDebounce(
  ({ title, icon, onPress }: BoxAction) => (
    <Touchable
      style={[
        icon ? layout.withIcon : layout.withTitle,
        styles.iconElementContainer,
        { flexGrow: 0, flexBasis: 'auto' },
      ]}
      accessibilityLabel={title}
      onPress={onPress}
    >
      {icon ? (
        <FontAwesomeIcon name={icon} size={20} style={styles.iconElementIcon} />
      ) : (
        <Text style={[styles.iconElementText, layout.title]}>{title}</Text>
      )}
    </Touchable>
  ),
  1000,
);
