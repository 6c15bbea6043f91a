import { View } from 'react-native';
import Svg, { Circle, Line, Rect } from 'react-native-svg';
import { Text } from '../../../../../../components/Text';
import { Fonts, type ThemeName, themedStyles } from '../../../../../../components/theme';

export interface LegendItem {
  readonly mark: 'bar' | 'line' | 'dashes';
  readonly color: string;
  readonly label: string;
}

const getLegendStyles = themedStyles((colors) => ({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16, rowGap: 6, marginTop: 5 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontFamily: Fonts.Ondrea, fontSize: 12, lineHeight: 16, color: colors.text },
}));

function Mark({ mark, color }: LegendItem) {
  return (
    <Svg width={20} height={12}>
      {mark === 'bar' ? (
        <Rect x={4} width={12} height={12} fill={color} />
      ) : (
        <Line
          x2={20}
          y1={6}
          y2={6}
          stroke={color}
          strokeWidth={mark === 'line' ? 3 : 2}
          strokeDasharray={mark === 'line' ? undefined : [4, 3]}
        />
      )}
      {mark === 'line' && <Circle cx={10} cy={6} r={4} fill={color} />}
    </Svg>
  );
}

interface LegendProps {
  readonly theme: ThemeName;
  readonly title?: string;
  readonly items: readonly LegendItem[];
}

export function Legend({ theme, title, items }: LegendProps) {
  const styles = getLegendStyles(theme);
  return (
    <View style={styles.legend}>
      {title && <Text style={styles.label}>{title}</Text>}
      {items.map((item) => (
        <View key={item.label} style={styles.item}>
          <Mark {...item} />
          <Text style={styles.label}>{item.label}</Text>
        </View>
      ))}
    </View>
  );
}
