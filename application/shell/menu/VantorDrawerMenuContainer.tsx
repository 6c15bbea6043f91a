import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { MenuHeaderItem, MenuItem } from '../../../base/capabilities/MenuItem';
import { useAppSelector } from '../../../base/hooks';
import type { Navigation } from '../../../base/navigation';
import { VantorIcon } from '../../../components/Icons';
import { useEdges } from '../../../components/layout/useEdges';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchables';
import { getTheme, type ThemeName } from '../../../components/theme';
import { navigateAfterLogin } from '../../frame/actions/CommonActions';
import { DrawerMenuSection } from './DrawerMenuSection';
import { getDrawerMenuStyles } from './styles';
import { useVisibleItems } from './useVisibleItems';

/** Tests find the parts of the drawer by these names. */
export const CONTENT_DESCRIPTION = { MENU_CONTENT: 'menuContent', SECTION_LIST: 'sectionList' } as const;

interface DrawerMenuContainerProps {
  readonly items: readonly MenuItem[];
  readonly navigation: Navigation;
  readonly headerItem?: MenuHeaderItem;
  readonly theme?: ThemeName;
}

/** The content of the drawer. It is created once and stays, so it must react to a new user and a new theme. */
export function VantorDrawerMenuContainer({ items, navigation, headerItem, theme }: DrawerMenuContainerProps) {
  const [allMenuItems] = useState(items);
  const sessionTheme = useAppSelector(({ commonDataState }) => commonDataState.theme);
  const filteredMenuItems = useVisibleItems(allMenuItems);
  const { top, bottom, left } = useEdges();
  const styles = getDrawerMenuStyles(theme ?? sessionTheme ?? getTheme());

  const backToMain = () => {
    navigateAfterLogin(navigation);
    navigation.closeDrawer();
  };
  return (
    <View style={[styles.container, { paddingLeft: left }]}>
      <View style={[styles.statusBar, { height: top }]} />
      {headerItem && (
        <Touchable style={styles.header} onPress={backToMain}>
          <VantorIcon name={headerItem.icon} size={20} style={styles.icon} />
          <Text style={styles.headerTitle}>{headerItem.title}</Text>
        </Touchable>
      )}
      <ScrollView
        testID={CONTENT_DESCRIPTION.MENU_CONTENT}
        contentContainerStyle={{ paddingTop: 6, paddingBottom: bottom }}
      >
        <View testID={CONTENT_DESCRIPTION.SECTION_LIST}>
          {filteredMenuItems.map((section) => (
            <DrawerMenuSection key={section.sectionTitle} section={section} nav={navigation} style={styles} />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}
