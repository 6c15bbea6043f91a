import { getInputWithIconStyles } from '../styles';
import { asHighAsText } from '../TextInputs/asHighAsText';
import { type FieldProps, LINE_HEIGHT } from '../TextInputs/fieldProps';
import { IconField } from '../TextInputs/IconField';
import { withDebounce } from '../Touchables';
import { withTheme } from '../theme';

export interface VantorInputWithIconProps extends FieldProps {
  /** Lets a field with several lines grow with its text. */
  readonly autoHeight?: boolean;
  readonly onDatePickPress?: () => void;
  readonly onShowSecretPress?: unknown;
  readonly onHideSecretPress?: unknown;
}

function InputWithIcon(props: VantorInputWithIconProps) {
  const { autoHeight = false, onShowSecretPress: _show, onHideSecretPress: _hide, ...field } = props;
  const { theme, multiline = false, noOfLines = 6 } = field;
  const styles = getInputWithIconStyles(theme);
  const heightStyle = multiline && (autoHeight ? asHighAsText : { height: LINE_HEIGHT * noOfLines });
  return <IconField {...field} styles={styles} labelStyle={styles.inputLabel} heightStyle={heightStyle} />;
}

/** The kit's general text field. It has icons to clear it, to search, to pick a date, or to scan a code. */
export const VantorInputWithIcon = withDebounce(withTheme(InputWithIcon), 1000);
