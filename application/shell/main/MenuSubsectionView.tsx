import { View } from 'react-native';
import { paramsOf, type ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { useTheme } from '../../../components/theme';
import { getMenuSubsectionContainerStyles } from '../menu/styles';
import { useVisibleItems } from '../menu/useVisibleItems';
import { VantorMenuSubsectionContainer } from '../menu/VantorMenuSubsectionContainer';
import { getSelectedSection } from './selectSection';

export default function MenuSubsectionView({ navigation }: ScreenProps) {
  const styles = getMenuSubsectionContainerStyles(useTheme());
  const section = getSelectedSection(paramsOf<'MenuSubsection'>(navigation));
  const items = useVisibleItems(section?.items);
  const subsections = useVisibleItems(section?.subsections);
  if (!section) {
    return (
      <View style={[styles.content, { flex: 1, justifyContent: 'center' }]}>
        <Text style={[styles.headerTitle, { textAlign: 'center' }]}>{t('Commons.MenuItemNotProperlyConfigured')}</Text>
      </View>
    );
  }
  return <VantorMenuSubsectionContainer subsection={{ ...section, items, subsections }} navigation={navigation} />;
}
