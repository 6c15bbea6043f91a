import { type ComponentProps, memo } from 'react';
import { View } from 'react-native';
import { useStacked } from '../../../../../components/FormRow/useStacked';
import { VantorIcon } from '../../../../../components/Icons';
import { onControls, Text } from '../../../../../components/Text';
import { TouchableWithoutFeedbackDebounce } from '../../../../../components/Touchables';
import { Fonts, type ThemeName, themedStyles, useTheme } from '../../../../../components/theme';

const getTableStyles = themedStyles((colors) => ({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderTopWidth: 0.66,
    borderColor: colors.border,
  },
  names: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', columnGap: 6 },
  label: { flexShrink: 0, fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  value: { flexShrink: 1, fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 18, color: colors.text },
  action: { width: 64, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  icon: { color: colors.text },
  caption: {
    width: 52,
    fontFamily: Fonts.Ondrea,
    fontSize: 11,
    lineHeight: 14,
    textAlign: 'center',
    color: colors.text,
  },
  iconDisabled: { color: colors.fotterBrandingText, opacity: 0.4 },
  line: { flexDirection: 'row', paddingHorizontal: 4, paddingVertical: 6 },
  lineOdd: { backgroundColor: colors.evenItemTable },
  titles: { borderBottomWidth: 0.6, borderColor: colors.border },
  cell: { flex: 1, textAlign: 'center', fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 18, color: colors.text },
  title: { fontFamily: Fonts.OndreaBold, fontSize: 12, alignSelf: 'flex-end' },
}));

/** Larger text on the phone enlarges the table only this much: with more, words would break in two. */
const LARGEST = { title: 1, cell: 1.1 };

interface RowActionProps {
  readonly icon: string;
  readonly label: string;
  readonly onPress: () => void;
  readonly disabled?: boolean;
  /** A text below the icon, if that does not say enough. */
  readonly caption?: string;
}

/** A large icon at one end of a product's head. */
export function RowAction({ icon, label, onPress, disabled = false, caption }: RowActionProps) {
  const styles = getTableStyles(useTheme());
  return (
    <TouchableWithoutFeedbackDebounce
      debounceTimeout={1000}
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
    >
      <View style={styles.action}>
        <VantorIcon name={icon} size={40} style={disabled ? styles.iconDisabled : styles.icon} />
        {caption && (
          <Text {...onControls} style={[styles.caption, disabled && styles.iconDisabled]}>
            {caption}
          </Text>
        )}
      </View>
    </TouchableWithoutFeedbackDebounce>
  );
}

interface ProductHeadProps {
  readonly left: ComponentProps<typeof RowAction>;
  readonly right: ComponentProps<typeof RowAction>;
  /** The label and the value of each line. */
  readonly names: readonly (readonly [label: string, value: string])[];
  readonly titles: readonly string[];
}

interface LineProps {
  readonly theme?: ThemeName;
  readonly values: readonly (string | number)[];
  readonly isOdd?: boolean;
}

/** A line of the table. Its columns have the same width. */
export const TableLine = memo(
  ({ theme, values, isOdd = false }: LineProps) => {
    const styles = getTableStyles(useTheme(theme));
    return (
      <View style={[styles.line, isOdd && styles.lineOdd]}>
        {values.map((value, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a column has nothing else to be told by.
          <Text key={column} maxFontSizeMultiplier={LARGEST.cell} style={styles.cell}>
            {value}
          </Text>
        ))}
      </View>
    );
  },
  (before, now) => before.isOdd === now.isOdd && before.values.join() === now.values.join(),
);

/** What stands above a product's months. */
export function ProductHead({ left, right, names, titles }: ProductHeadProps) {
  const styles = getTableStyles(useTheme());
  const stacked = useStacked();
  return (
    <>
      <View style={styles.head}>
        <RowAction {...left} />
        <View style={styles.names}>
          {names.map(([label, value]) => (
            <View key={label} style={[styles.name, stacked.row]}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </View>
        <RowAction {...right} />
      </View>
      <View style={[styles.line, styles.titles]}>
        {titles.map((title) => (
          <Text key={title} maxFontSizeMultiplier={LARGEST.title} style={[styles.cell, styles.title]}>
            {title}
          </Text>
        ))}
      </View>
    </>
  );
}

/** "202301" as "01/2023" */
export const monthAndYear = (month: string): string => month && `${month.slice(4)}/${month.slice(0, 4)}`;
