import type { StyleProp, TextStyle } from 'react-native';
import type { getInputWithIconStyles, getSignumInputStyles } from '../styles';
import { FieldFrame } from './FieldFrame';
import { FieldIcons } from './FieldIcons';
import type { FieldProps } from './fieldProps';
import { TextField } from './TextField';

interface IconFieldProps extends FieldProps {
  readonly styles: ReturnType<typeof getInputWithIconStyles> | ReturnType<typeof getSignumInputStyles>;
  readonly labelStyle: StyleProp<TextStyle>;
  readonly heightStyle: StyleProp<TextStyle>;
  readonly onDatePickPress?: () => void;
}

/** A field with a frame, a floating label, and icons at the right end. */
export function IconField({
  theme,
  styles,
  labelStyle,
  heightStyle,
  value,
  onChangeText,
  reff,
  valid = true,
  invalidText,
  disable = false,
  editable = true,
  noOfLines: _noOfLines,
  onSearchPress,
  onDatePickPress,
  onBarcodePress,
  showClearIcon = false,
  numericOnly = false,
  contentDescription = '',
  placeholder,
  style,
  ...others
}: IconFieldProps) {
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
        labelStyle={labelStyle}
        itemStyle={styles.inputItem}
        value={value}
        onChangeText={onChangeText}
        editable={editable}
        aria-disabled={disable && !editable}
        keyboardType={numericOnly ? 'numeric' : 'default'}
        accessibilityLabel={contentDescription}
        testID={contentDescription}
        style={[styles.input, heightStyle, disable && styles.inputDisabled, style?.input]}
        {...others}
      />
      <FieldIcons
        theme={theme}
        iconStyle={[styles.icon, style?.icon]}
        isCovered={isOneTarget}
        onClear={canClear ? () => onChangeText?.('') : undefined}
        {...(!disable && { onSearchPress, onDatePickPress, onBarcodePress })}
      />
    </FieldFrame>
  );
}
