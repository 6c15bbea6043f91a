import { Text, View } from 'react-native';
import { getDataWarehouseUnavailableErrorStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';

/** Stands where data would be, and says why there are none. */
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
