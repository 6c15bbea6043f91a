import { Text, View } from 'react-native';
import { FormRow } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { getFormTextStyles } from '../styles';
import { withTheme } from '../theme';

export interface VantorFormTextProps extends Omit<FormLabelProps, 'colon'> {
  readonly value?: string | number | null;
  readonly description?: string;
}

/** A form row with a value that cannot be changed. */
export const VantorFormText = withTheme(({ value, ...row }: VantorFormTextProps) => {
  const styles = getFormTextStyles(row.theme);
  return (
    <FormRow {...row}>
      <View style={styles.contentSection}>
        <Text selectable style={styles.text}>
          {value}
        </Text>
      </View>
    </FormRow>
  );
});
