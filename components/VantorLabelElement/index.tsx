import { Text } from 'react-native';
import { getLabelStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { VantorPicker } from '../VantorPicker';
import { type LabelItem, shownText, type ValueFormatter } from './item';
import { LabelRow } from './LabelRow';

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

/** A value that is only shown, or that the user chooses, beside its name. */
export const VantorLabelElement = withTheme((props: VantorLabelElementProps) => {
  const { theme, item, alert = false, valueFormatter, onValueChange, description } = props;
  const styles = getLabelStyles(theme);
  return (
    <>
      <LabelRow theme={theme} label={item.label}>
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
      </LabelRow>
      {Boolean(description) && <Text style={styles.textDescr}>{description}</Text>}
    </>
  );
});
