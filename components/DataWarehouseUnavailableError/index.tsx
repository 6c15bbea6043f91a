import { Text, View } from 'react-native';
import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { LoadingOverlay } from '../LoadingOverlay';
import { getDataWarehouseUnavailableErrorStyles } from '../styles';
import { useSpoken } from '../Text/spoken';
import { type ThemeName, withTheme } from '../theme';

export interface DataWarehouseUnavailableErrorProps {
  readonly theme: ThemeName;
  readonly height?: number;
  readonly customWarning?: string;
  readonly loading?: number | boolean;
}

/** Replaces a report whose data could not be loaded. */
export const DataWarehouseUnavailableError = withTheme((props: DataWarehouseUnavailableErrorProps) => {
  const { theme, height, customWarning, loading } = props;
  const styles = getDataWarehouseUnavailableErrorStyles(theme);
  const text = customWarning || t('ManagementCockpit.Commons.DataWarehouseAnavailableMessage');
  useSpoken(text);
  return (
    <View style={[styles.view, { height }]}>
      <View style={styles.viewBottom}>
        <VantorIcon name="triangle" size={80} style={styles.icon} />
      </View>
      <Text style={styles.text} role="alert">
        {text}
      </Text>
      <LoadingOverlay loading={loading} />
    </View>
  );
});
