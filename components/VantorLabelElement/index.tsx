import { Text, View } from 'react-native';
import { getLabelStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { VantorPicker } from '../VantorPicker';
import { type LabelItem, shownText, type ValueFormatter } from './item';

export type { LabelItem, ValueFormatter } from './item';

export interface VantorLabelElementProps {
  readonly theme: ThemeName;
  readonly item: LabelItem;
  /** Shows the value in red. */
  readonly alert?: boolean;
  readonly valueFormatter?: ValueFormatter;
  /** With this, the user can choose the value from the item's `items`. */
  readonly onValueChange?: (value: string) => void;
  readonly description?: string;
}

/** One line of a details screen, with a name and its value. */
export const VantorLabelElement = withTheme((props: VantorLabelElementProps) => {
  const { theme, item, alert = false, valueFormatter, onValueChange, description } = props;
  const styles = getLabelStyles(theme);
  return (
    <>
      <View style={styles.row}>
        <View style={styles.colName}>
          <Text style={styles.labelName}>{item.label}</Text>
        </View>
        <View style={styles.colValue}>
          {onValueChange ? (
            <VantorPicker
              theme={theme}
              contentDescription={item.label}
              selectedValue={item.value}
              onValueChange={onValueChange}
            >
              {(item.items ?? []).map((value) => ({ key: value, value, label: value }))}
            </VantorPicker>
          ) : (
            <Text selectable style={alert ? styles.labelValueRed : styles.labelValue}>
              {shownText(valueFormatter ? valueFormatter(item.value) : item.value)}
            </Text>
          )}
        </View>
      </View>
      {Boolean(description) && <Text style={styles.textDescr}>{description}</Text>}
    </>
  );
});
