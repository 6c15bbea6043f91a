import { View } from 'react-native';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { FontAwesomeIcon, type FontAwesomeName } from '../../../../../components/Icons';
import { Text } from '../../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { FIGURES, type Trend } from './figures';
import { useElapsed } from './useElapsed';

const getStyles = themedStyles((colors) => ({
  content: { padding: 16, gap: 16 },
  name: { fontFamily: Fonts.OndreaBold, fontSize: 14, lineHeight: 20, color: colors.text },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 20 },
  text: { width: 40, fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 18, color: colors.text },
}));

const ARROWS: Readonly<Record<Trend, readonly [FontAwesomeName, size: number, color: readonly number[]]>> = {
  higher: ['chevron-up', 15, [0, 100, 0]],
  same: ['chevron-right', 13, [255, 215, 0]],
  lower: ['chevron-down', 15, [255, 0, 0]],
};
const SILVER = 192;

const COUNTING = 2000;
const COLOURING = 2500;

/** The key figures of all regions. They count up to their values, while their arrows take on colour. */
export default function SummaryView({ navigation }: ScreenProps) {
  const styles = getStyles(useTheme());
  const elapsed = useElapsed(COLOURING);
  const counted = 1 - (1 - Math.min(1, elapsed / COUNTING)) ** 3;
  const coloured = (color: readonly number[]) =>
    `rgb(${color.map((end) => Math.round(SILVER + (end - SILVER) * (elapsed / COLOURING))).join(', ')})`;
  return (
    <>
      <VantorStyledContent contentContainerStyle={styles.content}>
        {FIGURES.map(({ name, digits, regions }) => (
          <View key={name}>
            <Text style={styles.name}>{name}</Text>
            {Object.entries(regions).map(([region, [value, trend]]) => {
              const [icon, size, color] = ARROWS[trend];
              return (
                <View key={region} style={styles.line}>
                  <Text style={styles.text}>{region}</Text>
                  <Text style={styles.text}>{(value * counted).toFixed(digits)}</Text>
                  <View accessible role="img" aria-label={trend}>
                    <FontAwesomeIcon name={icon} size={size} color={coloured(color)} />
                  </View>
                </View>
              );
            })}
          </View>
        ))}
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton primary text={t('Commons.Back')} action={navigation.goBack} />
      </VantorStyledFooter>
    </>
  );
}
