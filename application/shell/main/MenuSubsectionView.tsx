import { View } from 'react-native';
import { useAppSelector } from '../../../base/hooks';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { useTheme } from '../../../components/theme';
import { filterMenuItems } from '../menu/filterMenuItems';
import { getMenuSubsectionContainerStyles } from '../menu/styles';
import { VantorMenuSubsectionContainer } from '../menu/VantorMenuSubsectionContainer';
import { getSelectedSection } from './selectSection';

export default function MenuSubsectionView({ navigation }: ScreenProps) {
  const { idmGroups, userType } = useAppSelector(({ commonDataState }) => commonDataState.loggedUser);
  const styles = getMenuSubsectionContainerStyles(useTheme());
  const section = getSelectedSection(navigation.state.params);
  if (!section) {
    return (
      <View style={[styles.content, { flex: 1, justifyContent: 'center' }]}>
        <Text style={[styles.headerTitle, { textAlign: 'center' }]}>{t('Commons.MenuItemNotProperlyConfigured')}</Text>
      </View>
    );
  }
  const visible = (entries: typeof section.items) => entries && filterMenuItems(entries, idmGroups, userType);
  const shown = { ...section, items: visible(section.items), subsections: visible(section.subsections) };
  return <VantorMenuSubsectionContainer subsection={shown} navigation={navigation} />;
}
