import { type ComponentType, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import type { MenuItem } from '../../../base/capabilities/MenuItem';
import type { Navigation } from '../../../base/navigation';
import { Text } from '../../../components/Text';
import { type ThemeName, withTheme } from '../../../components/theme';
import { prepareNavigationItemOnPress } from './itemPress';
import { MenuTile } from './MenuTile';
import { getMenuTilesContainerStyles } from './styles';
import { buildTileRows } from './tiles';

interface MenuTilesContainerProps {
  readonly menuItems: readonly MenuItem[] | Readonly<Record<string, MenuItem>>;
  readonly navigation: Navigation;
  /** Four tiles in a row instead of two. */
  readonly horizontal?: boolean;
  readonly contentDescription?: string;
  /** Shown above the tiles: the module that the user works with. */
  readonly moduleDescription?: string | ComponentType;
  readonly theme: ThemeName;
}

/** Entries of the menu as a grid of tiles. */
export const VantorMenuTilesContainer = withTheme(
  ({
    menuItems,
    navigation,
    horizontal = false,
    contentDescription = '',
    moduleDescription: Description,
    theme,
  }: MenuTilesContainerProps) => {
    const styles = getMenuTilesContainerStyles(theme);
    const column = horizontal ? styles.colHorizontal : styles.colVertical;
    const rows = useMemo(
      () =>
        buildTileRows(Object.values(menuItems), horizontal ? 4 : 2).map(({ key, items }) => ({
          key,
          tiles: items.map((entry) => ({ entry, onPress: prepareNavigationItemOnPress(entry, navigation) })),
        })),
      [menuItems, navigation, horizontal],
    );
    return (
      <ScrollView testID={contentDescription} style={styles.content}>
        {Description ? (
          <View testID="headerArea" style={styles.headerView}>
            {typeof Description === 'string' ? (
              <Text style={[styles.headerTitle, styles.headerTitleBold]}>{Description}</Text>
            ) : (
              <Description />
            )}
          </View>
        ) : null}
        <View style={styles.flatListStyle}>
          {rows.map(({ key, tiles }) => (
            <View key={key} style={{ flexDirection: 'row' }}>
              {tiles.map(({ entry, onPress }) => (
                <View key={entry.sectionTitle || entry.title} style={[styles.col, column]}>
                  <MenuTile
                    contentDescription={entry.VantorGuid}
                    iconName={entry.sectionIcon ?? ''}
                    color={entry.sectionAccentColor ?? 'transparent'}
                    text={entry.sectionTitle || entry.title || ''}
                    onPress={onPress}
                  />
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    );
  },
);
