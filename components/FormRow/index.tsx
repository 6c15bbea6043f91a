import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getFormTextStyles } from '../styles';
import { FormLabel, type FormLabelProps } from './FormLabel';
import { useStacked } from './useStacked';

export { useInvalidText } from './useInvalidText';

export interface FormRowProps extends FormLabelProps {
  /** The field. A row without one is a heading. */
  readonly children?: ReactNode;
  /** A line of text below the row. */
  readonly description?: string;
}

/** One line of a form, with the label on the left and the field on the right. */
export function FormRow({ children, description, ...label }: FormRowProps) {
  const styles = getFormTextStyles(label.theme);
  const stacked = useStacked();
  return (
    <View style={styles.grid}>
      <View style={[styles.row, stacked.row]}>
        <View style={children === undefined ? undefined : [styles.labelCell, stacked.cell]}>
          <FormLabel {...label} />
        </View>
        {children !== undefined && <View style={[styles.inputCell, stacked.cell]}>{children}</View>}
      </View>
      {Boolean(description) && <Text style={styles.textDescr}>{description}</Text>}
    </View>
  );
}
