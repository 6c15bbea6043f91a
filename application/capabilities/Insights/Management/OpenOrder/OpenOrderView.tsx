import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { Text } from '../../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { Legend } from '../core/Chart/Legend';
import { COLUMNS, PeriodRow } from './PeriodRow';
import { PERIODS, STATUSES } from './periods';

const getStyles = themedStyles((colors) => ({
  ...COLUMNS,
  content: { paddingVertical: 16, gap: 12 },
  scale: {
    ...COLUMNS.shares,
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  mark: { fontFamily: Fonts.Ondrea, fontSize: 12, lineHeight: 16, color: colors.text },
}));

const LEGEND = STATUSES.map(({ color, label }) => ({ mark: 'bar', color, label }) as const);

/** How many statuses a region can have at once. */
const MOST = Math.max(...PERIODS.flatMap(({ regions }) => Object.values(regions).map(({ length }) => length)));

/** Shows for each month and region what part of the orders was closed in time. */
export default function OpenOrderView({ navigation }: ScreenProps) {
  const theme = useTheme();
  const styles = getStyles(theme);
  const [drawn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // All regions grow their bars at the same time, and each one its own bars one after the other.
    const bars = Array.from({ length: MOST }, (_, place) =>
      Animated.timing(drawn, { toValue: place + 1, useNativeDriver: false }),
    );
    const drawing = Animated.sequence(bars);
    drawing.start();
    return () => drawing.stop();
  }, [drawn]);
  return (
    <>
      <VantorStyledContent contentContainerStyle={styles.content}>
        <Legend theme={theme} items={LEGEND} />
        <View style={styles.line}>
          <View style={styles.region} />
          <View style={styles.scale}>
            {['0', '50', '100'].map((mark) => (
              <Text key={mark} style={styles.mark}>
                {mark}
              </Text>
            ))}
          </View>
        </View>
        {PERIODS.map((period) => (
          <PeriodRow key={period.period} {...period} drawn={drawn} />
        ))}
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton primary text={t('Commons.Back')} action={navigation.goBack} />
      </VantorStyledFooter>
    </>
  );
}
