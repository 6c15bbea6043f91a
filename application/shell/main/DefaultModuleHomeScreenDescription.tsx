import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { useTheme } from '../../../components/theme';
import { getMenuTilesContainerStyles } from '../menu/styles';

export function DefaultModuleHomeScreenDescription() {
  const styles = getMenuTilesContainerStyles(useTheme());
  return (
    <Text style={styles.headerTitle}>
      {t('DefaultModuleHomeScreenDescription.beginning')}
      <Text style={styles.headerTitleBold}>{t('DefaultModuleHomeScreenDescription.bold')}</Text>
      {t('DefaultModuleHomeScreenDescription.end')}
    </Text>
  );
}
