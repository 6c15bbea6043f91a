import { View } from 'react-native';
import { t } from '../../../../base/texts';
import { useHasBegun } from '../../../../base/useHasBegun';
import { type SearchColumns, useColumns } from '../../../../components/SearchScreen';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { getListStyles, VantorList, type VantorListProps } from '../../../../components/VantorList';
import { ShipOnlyNotice } from './ShipOnlyNotice';

interface Line {
  readonly ServiceType: string | null;
}

interface LinesListProps<Item extends Line>
  extends Omit<VantorListProps<Item>, 'propertiesArray' | 'propertiesNames' | 'columnizeThreshold'> {
  readonly columns: SearchColumns<Item>;
  readonly loading?: number;
}

/** The lines of an RMA, whether it is ordered or not. */
export function LinesList<Item extends Line>({ columns, loading = 0, ...list }: LinesListProps<Item>) {
  const styles = getListStyles(useTheme());
  const shown = useColumns(columns);
  const isKnown = useHasBegun() && loading === 0;
  if (list.data.length > 0) {
    return <VantorList {...list} {...shown} ListHeaderComponent={<ShipOnlyNotice lines={list.data} />} />;
  }
  return (
    <View style={styles.noResultsInfo}>
      {isKnown && <Text style={styles.noResultsInfoText}>{t('Commons.NoResultWereFound')}</Text>}
    </View>
  );
}
