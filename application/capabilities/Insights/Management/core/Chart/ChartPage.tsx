import { StyleSheet, View } from 'react-native';
import { VantorIcon } from '../../../../../../components/Icons';
import { useFreeSize } from '../../../../../../components/layout/useFreeSize';
import { Text } from '../../../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../../../components/theme';
import { VantorStyledContent } from '../../../../../../components/VantorStyledContent';
import { Chart, type ChartProps } from '.';
import { Legend, type LegendItem } from './Legend';

const getPageStyles = themedStyles((colors) => ({
  title: { fontFamily: Fonts.OndreaBold, fontSize: 13, lineHeight: 18, textAlign: 'center', color: colors.text },
  note: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 12 },
  noteIcon: { fontSize: 18, color: colors.text },
  noteText: { flexShrink: 1, fontFamily: Fonts.Ondrea, fontSize: 12, lineHeight: 17, color: colors.text },
}));

interface ChartPageProps extends Omit<ChartProps, 'theme' | 'width' | 'height' | 'description'> {
  /** What the chart is about. */
  readonly title: string;
  readonly legend: readonly LegendItem[];
  readonly note?: string;
}

/** A chart that fills the screen, however the phone is turned, with its legend. */
export function ChartPage({ title, legend, note, ...chart }: ChartPageProps) {
  const theme = useTheme();
  const free = useFreeSize();
  const styles = getPageStyles(theme);
  return (
    <VantorStyledContent contentContainerStyle={layout.content}>
      <Text style={styles.title}>{title}</Text>
      <Chart
        {...chart}
        theme={theme}
        description={title}
        width={free.width - 60}
        height={Math.max(LEAST_HEIGHT, free.height - (free.width > 320 ? 195 : 210))}
      />
      <Legend theme={theme} items={legend} />
      {note && (
        <View style={styles.note}>
          <VantorIcon name="info" style={styles.noteIcon} />
          <Text style={styles.noteText}>{note}</Text>
        </View>
      )}
    </VantorStyledContent>
  );
}

/** On a phone that lies on its side, the user scrolls a little to see the rest. */
const LEAST_HEIGHT = 195;
const layout = StyleSheet.create({ content: { alignItems: 'center', paddingHorizontal: 15, paddingVertical: 10 } });
