import { type StyleProp, type TextStyle, View } from 'react-native';
import { t } from '../../base/texts';
import { FieldFrame } from '../TextInputs/FieldFrame';
import { FieldIcons } from '../TextInputs/FieldIcons';
import type { FieldProps, FieldStyle } from '../TextInputs/fieldProps';
import { TextField } from '../TextInputs/TextField';
import { useShortened } from '../TextInputs/useShortened';
import { covered, FieldPress } from '../TextInputs/wholePress';
import { withDebounce } from '../Touchables';
import { withTheme } from '../theme';
import { InputSegmentIcon } from './InputSegmentIcon';
import { getInputSegmentStyles } from './styles';

export { commonStyles, getInputSegmentStyles } from './styles';

export interface InputSegmentProps extends FieldProps {
  /** Lets a field with several lines grow with its text. */
  readonly autoHeight?: boolean;
  readonly style?: FieldStyle & { readonly iconEndSegment?: StyleProp<TextStyle> };
  readonly showSearchIcon?: unknown;
}

function Segment(props: InputSegmentProps) {
  const {
    theme,
    value,
    reff,
    valid = true,
    invalidText,
    disable = false,
    editable = true,
    noOfLines: _noOfLines,
    onSearchPress,
    onBarcodePress,
    showClearIcon = false,
    numericOnly = false,
    contentDescription = '',
    style,
    autoHeight = false,
    showSearchIcon: _showSearchIcon,
    ...others
  } = props;
  const styles = getInputSegmentStyles(theme);
  const { field, heightStyle } = useShortened(props);
  const canClear = showClearIcon && Boolean(value) && !disable;
  const isOneTarget = !editable && !disable && !canClear && Boolean(onSearchPress);
  const iconStyle = [styles.icon, style?.icon];

  const content = (
    <View {...(isOneTarget && covered)} style={[styles.touchOpac, style?.view]}>
      <TextField
        theme={theme}
        fieldRef={reff}
        editable={editable}
        aria-disabled={disable && !editable}
        keyboardType={numericOnly ? 'numeric' : 'default'}
        accessibilityLabel={contentDescription}
        testID={contentDescription}
        style={[styles.input, autoHeight ? styles.growing : heightStyle, disable && styles.inputDisabled, style?.input]}
        {...others}
        {...field}
      />
      <FieldIcons
        theme={theme}
        iconStyle={iconStyle}
        isCovered={isOneTarget}
        onSearchPress={disable ? undefined : onSearchPress}
      />
    </View>
  );
  return (
    <FieldFrame
      sectionStyle={styles.inputSection}
      invalidStyle={styles.inputSectionInvalid}
      isInvalid={!valid}
      messages={invalidText}
      messageStyle={styles.inputValidationText}
    >
      {isOneTarget ? (
        <FieldPress
          accessibilityLabel={[contentDescription, value].filter(Boolean).join(', ')}
          onPress={onSearchPress}
          style={styles.touchOpac}
        >
          {content}
        </FieldPress>
      ) : (
        content
      )}
      <FieldIcons theme={theme} iconStyle={iconStyle} onClear={canClear ? () => field.onChangeText?.('') : undefined} />
      {!disable && onBarcodePress && (
        <InputSegmentIcon
          theme={theme}
          name="barcode"
          label={t('BarCodeScanner.ScanCode')}
          valid={valid}
          iiseStyle={[styles.iconEndSegment, style?.iconEndSegment]}
          onPress={onBarcodePress}
        />
      )}
    </FieldFrame>
  );
}

/** A field with a border. Its barcode icon has its own segment. */
export const InputSegment = withDebounce(withTheme(Segment), 1000);
