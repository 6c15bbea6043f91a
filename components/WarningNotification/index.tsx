import { View } from 'react-native';
import { VantorIcon } from '../Icons';
import { getWarningNotificationStyles } from '../styles';
import { Text } from '../Text';
import { useSpoken } from '../Text/spoken';
import { type ThemeName, withTheme } from '../theme';

/** A yellow box with something that the user should know before going on. */
export const WarningNotification = withTheme(
  ({ theme, text }: { readonly theme: ThemeName; readonly text?: string }) => {
    const styles = getWarningNotificationStyles(theme);
    useSpoken(text);
    return (
      <View style={styles.view} role="alert">
        <View style={styles.iconContainer}>
          <VantorIcon name="triangle" style={styles.icon} />
        </View>
        <Text style={styles.text}>{text}</Text>
      </View>
    );
  },
);
