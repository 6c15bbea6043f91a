import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { Text } from '../Text';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';
import { CollapsingListRow } from './CollapsingListRow';
import { getCollapsingListStyles } from './styles';

export { getCollapsingListStyles } from './styles';

export interface VantorCollapsingListProps {
  readonly theme: ThemeName;
  readonly items: readonly string[];
  readonly title?: string;
  readonly onPress?: (item: string) => void;
  readonly onDelete?: (item: string) => void;
  readonly addAction?: () => void;
}

/** A list of short texts below a title. A press on the title opens and closes it. */
export const VantorCollapsingList = withTheme((props: VantorCollapsingListProps) => {
  const { theme, items, title = 'List', onPress, onDelete, addAction } = props;
  const styles = getCollapsingListStyles(theme);
  const [isCollapsed, setCollapsed] = useState(true);
  return (
    <View>
      <View style={styles.header}>
        {/* One button under the whole header, so that every press reaches it except one on "+". */}
        <Touchable
          accessibilityLabel={`${title}, ${items.length}`}
          aria-expanded={!isCollapsed}
          onPress={() => setCollapsed(!isCollapsed)}
          style={StyleSheet.absoluteFill}
        />
        <View aria-hidden style={styles.name}>
          <VantorIcon name={isCollapsed ? 'ios-arrow-forward' : 'chevron-down'} size={25} style={styles.arrow} />
          <Text style={styles.title}>{title}</Text>
        </View>
        {addAction && (
          <Touchable accessibilityLabel={t('Commons.New')} onPress={() => addAction()} style={styles.add}>
            <VantorIcon name="plus" size={20} style={styles.addIcon} />
          </Touchable>
        )}
        <View aria-hidden style={styles.badge}>
          <Text style={styles.badgeText}>{` ${items.length} `}</Text>
        </View>
      </View>
      {!isCollapsed &&
        items.map((item, index) => (
          <CollapsingListRow
            // biome-ignore lint/suspicious/noArrayIndexKey: two items may read the same.
            key={`${index} ${item}`}
            theme={theme}
            position={index + 1}
            item={item}
            onPress={() => onPress?.(item)}
            onDelete={() => onDelete?.(item)}
          />
        ))}
    </View>
  );
});
