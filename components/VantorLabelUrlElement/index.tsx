import { Text } from 'react-native';
import { Logger } from '../../base/log/Logger';
import { openLink } from '../../device/links';
import { getLabelStyles } from '../styles';
import { TouchableWithoutFeedbackDebounce } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';
import { type LabelItem, shownText, type ValueFormatter } from '../VantorLabelElement/item';
import { LabelRow } from '../VantorLabelElement/LabelRow';

const logger = new Logger('VantorLabelUrlElement');

export interface VantorLabelUrlElementProps {
  readonly theme: ThemeName;
  readonly item: LabelItem;
  readonly valueFormatter?: ValueFormatter;
}

/** A line of a details screen with a value that opens an address. */
export const VantorLabelUrlElement = withTheme(({ theme, item, valueFormatter }: VantorLabelUrlElementProps) => {
  const styles = getLabelStyles(theme);
  const open = () => {
    if (item.url) openLink(item.url).catch((error) => logger.error(error));
  };
  return (
    <LabelRow theme={theme} label={item.label}>
      <TouchableWithoutFeedbackDebounce debounceTimeout={1000} accessibilityRole="link" hitSlop={12} onPress={open}>
        <Text style={styles.labelLink}>{shownText(valueFormatter ? valueFormatter(item.value) : item.value)}</Text>
      </TouchableWithoutFeedbackDebounce>
    </LabelRow>
  );
});
