import { Text } from 'react-native';
import { isFunction } from '../../base/utils/CallbackUtil';
import { VantorIcon } from '../Icons';
import { getFormInputStyles } from '../styles';
import { Touchable } from '../Touchables';
import type { ThemeName } from '../theme';

export interface FormLabelProps {
  readonly theme: ThemeName;
  readonly label: string;
  /** Explains the field. The label is then a button with a mark. */
  readonly helpModal?: () => unknown;
  /** Whether a label with help ends in a colon. */
  readonly colon?: boolean;
}

export function FormLabel({ theme, label, helpModal, colon = true }: FormLabelProps) {
  const styles = getFormInputStyles(theme);
  const text = <Text style={styles.label}>{label}</Text>;
  if (!isFunction(helpModal)) return text;
  return (
    <Touchable style={styles.labelSection} hitSlop={12} onPress={() => helpModal()}>
      {text}
      <VantorIcon name="info1" size={styles.help.fontSize} style={styles.help} />
      {colon && <Text style={styles.label}>:</Text>}
    </Touchable>
  );
}
