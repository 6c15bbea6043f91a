import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { Text } from '../../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import type { NffFigures } from '../core/nff/state';

const getStyles = themedStyles((colors) => ({
  summary: { alignItems: 'center', padding: 10, gap: 4 },
  line: { flexDirection: 'row', gap: 6 },
  text: { flexShrink: 1, fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 18, color: colors.text },
  label: { flexShrink: 0, fontFamily: Fonts.OndreaBold },
}));

/** Writes an angle in degrees, minutes and seconds. */
function angle(degrees: number, [positive, negative]: readonly [string, string]): string {
  const seconds = Math.round(Math.abs(degrees) * 3600);
  const letter = degrees < 0 ? negative : positive;
  return `${Math.floor(seconds / 3600)}° ${Math.floor(seconds / 60) % 60}′ ${seconds % 60}″ ${letter}`;
}

/** What the user has selected in the chart or on the map, with its counts. */
export function SelectionSummary({ chart, selectedItem }: Pick<NffFigures, 'chart' | 'selectedItem'>) {
  const styles = getStyles(useTheme());
  const { area, lat, long, series } = selectedItem;
  if (!area) return null;
  const lines = [
    [`${chart.xAxis.name}:`, area],
    ...(lat === null || long === null
      ? []
      : [
          [
            t('ManagementCockpit.HwReturnInsights.Coordinates'),
            `${angle(lat, ['N', 'S'])}\n${angle(long, ['E', 'W'])}`,
          ],
        ]),
    ...series.map(({ name, value }) => [`${name}:`, value]),
  ];
  return (
    <View style={styles.summary}>
      {lines.map(([label, value]) => (
        <View key={label} style={styles.line}>
          <Text style={[styles.text, styles.label]}>{label}</Text>
          <Text style={styles.text}>{value}</Text>
        </View>
      ))}
    </View>
  );
}
