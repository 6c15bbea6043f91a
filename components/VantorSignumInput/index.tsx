import { getSignumInputStyles } from '../styles';
import { FieldFrame } from '../TextInputs/FieldFrame';
import { FieldIcons } from '../TextInputs/FieldIcons';
import type { FieldProps } from '../TextInputs/fieldProps';
import { TextField } from '../TextInputs/TextField';
import { useShortened } from '../TextInputs/useShortened';
import { withDebounce } from '../Touchables';
import { withTheme } from '../theme';

function SignumInput(props: FieldProps) {
  const {
    theme,
    value,
    onChangeText,
    reff,
    valid = true,
    invalidText,
    disable = false,
    editable = true,
    multiline: _multiline,
    noOfLines: _noOfLines,
    onSearchPress,
    onBarcodePress,
    showClearIcon = false,
    numericOnly = false,
    contentDescription = '',
    placeholder,
    style,
    ...others
  } = props;
  const styles = getSignumInputStyles(theme);
  const { field, heightStyle } = useShortened(props);
  const canClear = showClearIcon && Boolean(value) && !disable;
  const isOneTarget = !editable && !disable && !canClear && !onBarcodePress && Boolean(onSearchPress);
  return (
    <FieldFrame
      sectionStyle={styles.inputSection}
      invalidStyle={styles.inputSectionInvalid}
      isInvalid={!valid}
      style={style?.view}
      messages={invalidText}
      messageStyle={styles.inputValidationText}
      onWholePress={isOneTarget ? onSearchPress : undefined}
      description={[contentDescription || placeholder, value].filter(Boolean).join(', ')}
    >
      <TextField
        {...others}
        {...field}
        theme={theme}
        fieldRef={reff}
        label={placeholder}
        labelStyle={valid ? styles.inputLabel : styles.inputLabelInvalid}
        itemStyle={styles.inputItem}
        editable={editable}
        keyboardType={numericOnly ? 'numeric' : 'default'}
        accessibilityLabel={contentDescription}
        testID={contentDescription}
        style={[styles.input, heightStyle, disable && styles.inputDisabled, style?.input]}
      />
      <FieldIcons
        theme={theme}
        iconStyle={[styles.icon, style?.icon]}
        onClear={canClear ? () => onChangeText?.('') : undefined}
        {...(!disable && { onSearchPress, onBarcodePress })}
      />
    </FieldFrame>
  );
}

/** The field for a user id. Its label turns red with it. */
export const VantorSignumInput = withDebounce(withTheme(SignumInput), 1000);
