import { Text, View } from 'react-native';
import { getDataWarehouseUnavailableErrorStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';

/** Shown instead of data when there is none. Says why. */
export const VantorNoDataInformation = withTheme(
  ({ theme, customWarning }: { readonly theme: ThemeName; readonly customWarning?: string }) => {
    const styles = getDataWarehouseUnavailableErrorStyles(theme);
    return (
      <View style={styles.view}>
        <Text style={styles.text}>{customWarning}</Text>
      </View>
    );
  },
);
