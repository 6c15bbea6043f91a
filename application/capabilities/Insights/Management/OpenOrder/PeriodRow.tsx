import { useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { Text } from '../../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { colorOf, inWords, type OpenOrderPeriod, type Share } from './periods';

/** The regions stand on the left, and their values beside them. */
export const COLUMNS = {
  line: { flexDirection: 'row', justifyContent: 'center' },
  region: { width: '15%' },
  shares: { width: '75%' },
} as const;

const getStyles = themedStyles((colors) => ({
  ...COLUMNS,
  /** The line has the same height with bars and with figures. */
  line: { ...COLUMNS.line, alignItems: 'center', minHeight: 20 },
  period: { marginHorizontal: '5%', fontFamily: Fonts.OndreaBold, fontSize: 13, lineHeight: 18, color: colors.text },
  text: { fontFamily: Fonts.Ondrea, fontSize: 12, lineHeight: 16, color: colors.text },
  shares: { ...COLUMNS.shares, flexDirection: 'row', alignItems: 'center' },
  bar: { height: 8 },
  figure: { flexDirection: 'row', alignItems: 'center', marginRight: 16 },
  swatch: { width: 10, height: 10, marginRight: 4 },
}));

interface PeriodRowProps extends OpenOrderPeriod {
  /** How many bars of each region are drawn. The next one grows while this goes from one whole number to the next. */
  readonly drawn: Animated.Value;
}

/** What became of a month's orders in each region. It shows bars, and figures while a finger rests on it. */
export function PeriodRow({ period, regions, drawn }: PeriodRowProps) {
  const styles = getStyles(useTheme());
  const [isHeld, setHeld] = useState(false);

  const bar = (share: Share, place: number) => {
    const width = drawn.interpolate({
      inputRange: [place, place + 1],
      outputRange: ['1%', `${share.value}%`],
      extrapolate: 'clamp',
    });
    return <Animated.View key={share.status} style={[styles.bar, { width, backgroundColor: colorOf(share) }]} />;
  };
  const figure = (share: Share) => (
    <View key={share.status} style={styles.figure}>
      <View style={[styles.swatch, { backgroundColor: colorOf(share) }]} />
      <Text style={styles.text}>{share.value}%</Text>
    </View>
  );
  return (
    <Pressable onPressIn={() => setHeld(true)} onPressOut={() => setHeld(false)}>
      <Text style={styles.period}>{period}</Text>
      {Object.entries(regions).map(([region, shares]) => (
        <View key={region} style={styles.line}>
          <Text style={[styles.text, styles.region]}>{region}</Text>
          <View role="img" aria-label={shares.map(inWords).join(', ')} style={styles.shares}>
            {shares.map(isHeld ? figure : bar)}
          </View>
        </View>
      ))}
    </Pressable>
  );
}
