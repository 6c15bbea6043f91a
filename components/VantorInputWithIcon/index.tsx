import { Platform, type TextStyle } from 'react-native';
import { getInputWithIconStyles } from '../styles';
import { FieldFrame } from '../TextInputs/FieldFrame';
import { FieldIcons } from '../TextInputs/FieldIcons';
import { type FieldProps, LINE_HEIGHT } from '../TextInputs/fieldProps';
import { TextField } from '../TextInputs/TextField';
import { withDebounce } from '../Touchables';
import { withTheme } from '../theme';

export interface VantorInputWithIconProps extends FieldProps {
  /** A field of several lines grows with its text. */
  readonly autoHeight?: boolean;
  readonly onDatePickPress?: () => void;
  readonly onShowSecretPress?: unknown;
  readonly onHideSecretPress?: unknown;
}

function InputWithIcon({
  theme,
  value,
  onChangeText,
  reff,
  valid = true,
  invalidText,
  disable = false,
  editable = true,
  multiline = false,
  noOfLines = 6,
  autoHeight = false,
  onSearchPress,
  onDatePickPress,
  onBarcodePress,
  showClearIcon = false,
  numericOnly = false,
  contentDescription = '',
  placeholder,
  style,
  onShowSecretPress: _show,
  onHideSecretPress: _hide,
  ...others
}: VantorInputWithIconProps) {
  const styles = getInputWithIconStyles(theme);
  const canClear = showClearIcon && Boolean(value) && !disable;
  const isOneTarget =
    !editable && !disable && !canClear && !onBarcodePress && !onDatePickPress && Boolean(onSearchPress);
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
        theme={theme}
        fieldRef={reff}
        label={placeholder}
        labelStyle={styles.inputLabel}
        itemStyle={styles.inputItem}
        value={value}
        onChangeText={onChangeText}
        editable={editable}
        multiline={multiline}
        keyboardType={numericOnly ? 'numeric' : 'default'}
        accessibilityLabel={contentDescription}
        testID={contentDescription}
        style={[
          styles.input,
          multiline && (autoHeight ? asHighAsText : { height: LINE_HEIGHT * noOfLines }),
          disable && styles.inputDisabled,
          style?.input,
        ]}
        {...others}
      />
      <FieldIcons
        theme={theme}
        iconStyle={[styles.icon, style?.icon]}
        onClear={canClear ? () => onChangeText?.('') : undefined}
        {...(!disable && { onSearchPress, onDatePickPress, onBarcodePress })}
      />
    </FieldFrame>
  );
}

// Phones do this by themselves.
const asHighAsText = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as TextStyle) : { height: 'auto' as const };

/** The kit's general text field, with icons to clear it, to search, to pick a date or to scan a code. */
export const VantorInputWithIcon = withDebounce(withTheme(InputWithIcon), 1000);
