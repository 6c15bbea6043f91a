import { getSignumInputStyles } from '../styles';
import type { FieldProps } from '../TextInputs/fieldProps';
import { IconField } from '../TextInputs/IconField';
import { useShortened } from '../TextInputs/useShortened';
import { withDebounce } from '../Touchables';
import { withTheme } from '../theme';

function SignumInput(props: FieldProps) {
  const { theme, valid = true } = props;
  const styles = getSignumInputStyles(theme);
  const { field, heightStyle } = useShortened(props);
  const labelStyle = valid ? styles.inputLabel : styles.inputLabelInvalid;
  return <IconField {...props} {...field} styles={styles} labelStyle={labelStyle} heightStyle={heightStyle} />;
}

/** The field for a user id. When it is invalid, its label turns red, too. */
export const VantorSignumInput = withDebounce(withTheme(SignumInput), 1000);
