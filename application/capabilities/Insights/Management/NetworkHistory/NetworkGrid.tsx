import { memo } from 'react';
import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { inColumns, Text } from '../../../../../components/Text';
import { TouchableOpacityDebounce } from '../../../../../components/Touchables';
import { CommonColors, Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { VantorIconButton } from '../../../../../components/VantorIconButton';
import type { NetworkRow } from '../core/reportRecords';
import type { MonthColumn } from './months';

export const MONTH_WIDTH = 40;

/** The widths of the fixed columns. */
export interface GridWidths {
  readonly name: number;
  readonly action: number;
}

const getStyles = themedStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  even: { backgroundColor: colors.evenItemTable },
  head: { backgroundColor: colors.primaryBackground, borderBottomWidth: 0.6, borderColor: colors.border },
  text: { fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 17, paddingHorizontal: 4, color: colors.text },
  title: { fontFamily: Fonts.OndreaBold },
  site: { minHeight: 44, justifyContent: 'center' },
  siteText: { textDecorationLine: 'underline' },
  repairs: { alignSelf: 'stretch' },
  repair: { flexGrow: 1, flexDirection: 'row', alignItems: 'stretch' },
  action: { minHeight: 26, alignItems: 'center', justifyContent: 'center' },
  square: { width: 16, height: 16 },
  month: { width: MONTH_WIDTH, justifyContent: 'center' },
  count: { paddingHorizontal: 0, textAlign: 'center' },
  shaded: { backgroundColor: colors.evenItemTable },
  shadedEven: { backgroundColor: colors.evenLineEvenColumnsTable },
  year: { fontSize: 11, lineHeight: 14 },
  arrows: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
}));

const SQUARES: Readonly<Record<string, string>> = {
  'No Fault Found': CommonColors.reportsNoFaultFoundBackground,
  Scrap: CommonColors.reportsFaultBackground,
  Fault: CommonColors.reportsFaultBackground,
  Repaired: CommonColors.reportsRepairedBackground,
};

interface HeadProps {
  readonly widths: GridWidths;
  /** The months that are in view. */
  readonly months: readonly MonthColumn[];
  readonly onEarlier?: () => void;
  readonly onLater?: () => void;
}

/** The names of the columns, with arrows to earlier and later months. */
export function GridHead({ widths, months, onEarlier, onLater }: HeadProps) {
  const styles = getStyles(useTheme());
  const title = (key: string, width: number) => (
    <Text {...inColumns} style={[styles.text, styles.title, { width }]}>
      {t(`ManagementCockpit.Commons.${key}`)}
    </Text>
  );
  const text = (key: string) => t(`ManagementCockpit.NetworkHwReplacementHistory.${key}`);
  return (
    <View style={styles.head}>
      {(onEarlier || onLater) && (
        <View style={styles.arrows}>
          {onEarlier && (
            <VantorIconButton iconSource="chevron-left1" contentDescription={text('Earlier')} onPress={onEarlier} />
          )}
          {onLater && (
            <VantorIconButton iconSource="chevron-right1" contentDescription={text('Later')} onPress={onLater} />
          )}
        </View>
      )}
      <View style={styles.row}>
        {title('SiteID', widths.name)}
        {title('ProductName', widths.name)}
        {title('NffStatus', widths.action)}
        {months.map(({ key, year, name }, index) => (
          <View key={key} style={styles.month}>
            <Text {...inColumns} style={[styles.text, styles.count, styles.year]}>
              {year === months[index - 1]?.year ? ' ' : year}
            </Text>
            <Text {...inColumns} style={[styles.text, styles.count, styles.title]}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

interface RowProps {
  readonly row: NetworkRow;
  readonly isEven: boolean;
  readonly widths: GridWidths;
  readonly months: readonly MonthColumn[];
  readonly onOpenSite: (siteId: string) => void;
}

/** One product at a site, with what was found in each month. */
export const GridRow = memo(({ row, isEven, widths, months, onOpenSite }: RowProps) => {
  const styles = getStyles(useTheme());
  const shade = isEven ? styles.shadedEven : styles.shaded;
  return (
    <View style={[styles.row, isEven && styles.even]}>
      <TouchableOpacityDebounce style={[styles.site, { width: widths.name }]} onPress={() => onOpenSite(row.siteId)}>
        <Text {...inColumns} style={[styles.text, styles.siteText]}>
          {row.siteId}
        </Text>
      </TouchableOpacityDebounce>
      <Text {...inColumns} style={[styles.text, { width: widths.name }]}>
        {row.productName}
      </Text>
      <View style={styles.repairs}>
        {row.repairs.map(({ repairAction, eventDates }) => (
          <View key={repairAction} style={styles.repair}>
            <View style={[styles.action, { width: widths.action }]}>
              <View
                accessible
                role="img"
                aria-label={repairAction}
                style={[
                  styles.square,
                  { backgroundColor: SQUARES[repairAction] ?? CommonColors.reportsNoActionBackground },
                ]}
              />
            </View>
            {months.map(({ key, isShaded }) => (
              <View key={key} style={[styles.month, isShaded && shade]}>
                <Text {...inColumns} style={[styles.text, styles.count]}>
                  {eventDates[key]?.count ?? ''}
                </Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
});
