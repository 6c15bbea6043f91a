import { memo } from 'react';
import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { VantorIcon } from '../../../../../components/Icons';
import { Text } from '../../../../../components/Text';
import { Touchable, TouchableOpacityDebounce } from '../../../../../components/Touchables';
import { CommonColors, Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { VantorCheckbox } from '../../../../../components/VantorCheckbox';

const getNodeRowStyles = themedStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  check: { width: 52, alignSelf: 'stretch' },
  name: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 16, paddingVertical: 10 },
  nameAfterCheck: { paddingLeft: 0 },
  label: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 21, color: colors.text },
  value: { fontFamily: Fonts.OndreaBold },
  star: { width: 56, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  starIcon: { color: colors.text },
  starIconOn: { color: CommonColors.blueOk },
}));

interface NodeRowProps {
  readonly node: string;
  readonly isFavourite: boolean;
  /** If this is given, the row has a box. */
  readonly isChecked?: boolean;
  readonly onPress: (node: string) => void;
  readonly onPressStar: (node: string, isFavourite: boolean) => void;
}

/** A node in a list. A press on its name chooses it, and one on the star makes it a favourite. */
export const NodeRow = memo(({ node, isFavourite, isChecked, onPress, onPressStar }: NodeRowProps) => {
  const theme = useTheme();
  const styles = getNodeRowStyles(theme);
  const hasBox = isChecked !== undefined;
  const press = () => onPress(node);
  // The user may mark and unmark a node quickly, but two quick presses must not open a screen twice.
  const Name = hasBox ? Touchable : TouchableOpacityDebounce;
  return (
    <View style={styles.row}>
      {hasBox && (
        <VantorCheckbox
          theme={theme}
          checked={isChecked}
          contentDescription={node}
          areaStyle={styles.check}
          onPress={press}
        />
      )}
      <Name style={[styles.name, hasBox && styles.nameAfterCheck]} onPress={press}>
        <Text style={styles.label}>
          {`${t('Commons.Name')}:  `}
          <Text style={styles.value}>{node}</Text>
        </Text>
      </Name>
      <Touchable
        style={styles.star}
        accessibilityState={{ selected: isFavourite }}
        aria-pressed={isFavourite}
        accessibilityLabel={`${t('SiteAnalytics.FavoriteList.Title')}: ${node}`}
        onPress={() => onPressStar(node, isFavourite)}
      >
        <VantorIcon name={isFavourite ? 'star' : 'star-o'} style={isFavourite ? styles.starIconOn : styles.starIcon} />
      </Touchable>
    </View>
  );
});
