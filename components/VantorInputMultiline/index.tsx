import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import { getInputWithIconStyles } from '../styles';
import { asHighAsText } from '../TextInputs/asHighAsText';
import { FieldFrame } from '../TextInputs/FieldFrame';
import { TextField } from '../TextInputs/TextField';
import { type ThemeName, withTheme } from '../theme';

export interface VantorInputMultilineProps extends TextInputProps {
  readonly theme: ThemeName;
  readonly label?: string;
  readonly errorText?: string;
  readonly valid?: boolean;
  readonly minRows?: number;
  readonly disable?: boolean;
  readonly style?: StyleProp<TextStyle>;
}

const ROW_HEIGHT = 21;

/** A field for a long text. It grows with the text. */
export const VantorInputMultiline = withTheme((props: VantorInputMultilineProps) => {
  const { theme, label, value, errorText = '', valid = true, minRows = 4, disable = false, style, ...others } = props;
  const styles = getInputWithIconStyles(theme);
  const rows = Math.max(minRows, (value ?? '').split('\n').length);
  return (
    <FieldFrame
      sectionStyle={styles.inputSection}
      invalidStyle={styles.inputSectionInvalid}
      isInvalid={errorText !== '' || !valid}
      messages={errorText}
      messageStyle={styles.inputValidationText}
    >
      <TextField
        theme={theme}
        label={label}
        itemStyle={styles.inputItem}
        multiline
        numberOfLines={rows}
        value={value}
        aria-disabled={disable && others.editable === false}
        {...others}
        style={[
          styles.input,
          asHighAsText,
          { lineHeight: ROW_HEIGHT, minHeight: ROW_HEIGHT * rows + 26 },
          disable && styles.inputDisabled,
          style,
        ]}
      />
    </FieldFrame>
  );
});
