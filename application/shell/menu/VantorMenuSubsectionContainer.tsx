import { ScrollView, View } from 'react-native';
import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { type Navigation, paramsOf } from '../../../base/navigation';
import { VantorIcon } from '../../../components/Icons';
import { Text } from '../../../components/Text';
import { withDebounce } from '../../../components/Touchables';
import { type ThemeName, withTheme } from '../../../components/theme';
import { VantorButton } from '../../../components/VantorButton';
import { menuSubsectionParamsForReset } from '../../frame/actions/CommonActions';
import { prepareNavigationItemOnPress } from './itemPress';
import { getMenuSubsectionContainerStyles } from './styles';
import { VantorMenuTilesContainer } from './VantorMenuTilesContainer';

const MenuSubsectionItem = withDebounce(VantorButton, 500);

interface MenuSubsectionContainerProps {
  readonly subsection: MenuItem;
  readonly navigation: Navigation;
  readonly headerIcon?: string;
  readonly theme: ThemeName;
}

/** Opens an entry. Its screen, and those that follow, learn from which section the user came. */
function openEntry(entry: MenuItem, navigation: Navigation): void {
  const { routeName, params } = entry;
  const own = paramsOf<'MenuSubsection'>(navigation);
  const hasOwn = Object.keys(own).length > 0;
  menuSubsectionParamsForReset(own);
  if (!routeName) prepareNavigationItemOnPress(entry, navigation)();
  else navigation.navigate(routeName, hasOwn ? { ...params, menuSubsectionParams: own } : params);
}

/** Shows one section of the menu as a list of buttons, or as tiles. */
export const VantorMenuSubsectionContainer = withTheme(
  ({ subsection, navigation, headerIcon, theme }: MenuSubsectionContainerProps) => {
    const styles = getMenuSubsectionContainerStyles(theme);
    const { title, showSubItemsAsTiles, items, subsections } = subsection;
    const entries = items?.length ? items : (subsections ?? []);
    const header = headerIcon && title && (
      <View style={styles.headerView}>
        <VantorIcon name={headerIcon} style={styles.headerIcon} />
        <Text style={styles.headerTitle}>{title}</Text>
      </View>
    );
    if (showSubItemsAsTiles) {
      return (
        <>
          {header}
          <VantorMenuTilesContainer contentDescription="menuTilesArea" menuItems={entries} navigation={navigation} />
        </>
      );
    }
    return (
      <ScrollView style={styles.content}>
        {header}
        {entries.map((entry) => (
          <View key={entry.title} style={styles.menuItem}>
            <MenuSubsectionItem
              text={entry.title ?? ''}
              style={{ opacity: { flex: 1 }, text: styles.text }}
              action={() => openEntry(entry, navigation)}
            />
          </View>
        ))}
      </ScrollView>
    );
  },
);
