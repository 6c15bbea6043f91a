import { Platform, Text } from 'react-native';
import { isFunction } from '../../base/utils/CallbackUtil';
import { VantorIcon } from '../Icons';
import { getFormInputStyles } from '../styles';
import { Touchable } from '../Touchables';
import type { ThemeName } from '../theme';

const NO_BREAK_SPACE = '\u00A0';

export interface FormLabelProps {
  readonly theme: ThemeName;
  readonly label: string;
  /** Opens an explanation of the field. The label then becomes a button with a mark. */
  readonly helpModal?: () => unknown;
  /** Whether a label with help ends with a colon. */
  readonly colon?: boolean;
}

/** A phone's screen reader would also say the letter that draws the mark. Browsers skip it. */
const named = (label: string) => Platform.OS !== 'web' && { accessibilityLabel: label };

export function FormLabel({ theme, label, helpModal, colon = true }: FormLabelProps) {
  const styles = getFormInputStyles(theme);
  if (!isFunction(helpModal)) return <Text style={styles.label}>{label}</Text>;
  return (
    <Touchable {...named(label)} style={styles.labelSection} hitSlop={12} onPress={() => helpModal()}>
      <Text style={styles.label}>
        <Text>{label}</Text>
        {NO_BREAK_SPACE}
        <VantorIcon name="info1" size={styles.help.fontSize} style={styles.help} />
        {colon && ':'}
      </Text>
    </Touchable>
  );
}
