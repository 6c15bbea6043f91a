import { Text, View } from 'react-native';
import { VantorIcon } from '../Icons';
import { getErrorNotificationStyles } from '../styles';
import { useSpoken } from '../Text/spoken';
import { type ThemeName, withTheme } from '../theme';

/** A red box that says what went wrong. */
export const ErrorNotification = withTheme(({ theme, text }: { readonly theme: ThemeName; readonly text?: string }) => {
  const styles = getErrorNotificationStyles(theme);
  useSpoken(text);
  return (
    <View style={styles.view} role="alert">
      <View style={styles.iconContainer}>
        <VantorIcon name="info1" style={styles.icon} />
      </View>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
});
