import { useId, useState } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { onControls, Text } from '../Text';
import { useSpoken } from '../Text/spoken';
import { fieldIsLeft } from '../TextInputs/leaveField';
import { type Messages, messageText } from '../TextInputs/messageText';
import { noOutline } from '../TextInputs/noOutline';
import { plainDigits } from '../TextInputs/plainDigits';
import { spokenVerdict } from '../TextInputs/verdict';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';
import { getSecureInputStyles, type SecureInputSize } from './styles';

export * from './styles';

export interface VantorSecureInputProps extends TextInputProps {
  readonly theme: ThemeName;
  /** The field's label. */
  readonly text?: string;
  readonly errorText?: Messages;
  readonly reff?: (field: TextInput | null) => void;
  /** Adds an eye. While it is held, the text is visible. */
  readonly showSecureEnable?: boolean;
  /** Keeps the label above the text. Only for the size "Large". */
  readonly showFloatingLabel?: boolean;
  readonly size?: SecureInputSize;
  readonly disable?: boolean;
  readonly style?: StyleProp<TextStyle>;
  readonly areaStyles?: StyleProp<ViewStyle>;
  readonly contentDescription?: string;
}

type Selection = NonNullable<TextInputProps['selection']>;

/** A field for a PIN or a password. */
export const VantorSecureInput = withTheme((props: VantorSecureInputProps) => {
  const {
    theme,
    text = '',
    value = '',
    onChangeText,
    onChange,
    errorText = '',
    reff,
    showSecureEnable = true,
    showFloatingLabel = true,
    size,
    disable = false,
    style,
    areaStyles,
    contentDescription,
    onFocus,
    onBlur,
    ...others
  } = props;
  const styles = getSecureInputStyles(theme, size);
  const [isVisible, setVisible] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const [selection, setSelection] = useState<Selection>();

  const reveal = (visible: boolean) => {
    setVisible(visible);
    // A browser would take the moved caret for a selection, and end the press on the eye.
    if (!visible || Platform.OS !== 'web') setSelection({ start: value.length, end: value.length });
  };

  const isOccupied = isFocused || value !== '';
  const floats = showFloatingLabel && size === 'Large';
  const labelStyle = isOccupied
    ? floats
      ? styles.inputLabelFloating
      : styles.inputLabelHidden
    : styles.inputLabelRegular;
  const message = messageText(errorText);
  const isInvalid = errorText.length > 0;
  const messageId = useId();
  const spoken = useSpoken(message);

  return (
    <View style={[styles.touchableOpacity, areaStyles]}>
      <View
        style={[
          styles.inputSection,
          isFocused ? styles.inputSectionFocused : styles.inputSectionNoFocus,
          isInvalid && styles.inputSectionInvalid,
          disable && styles.inputDisabled,
        ]}
      >
        <View style={layout.item}>
          <Text aria-hidden importantForAccessibility="no" numberOfLines={1} {...onControls} style={labelStyle}>
            {text}
          </Text>
          <TextInput
            {...onControls}
            {...others}
            ref={reff}
            value={value}
            onChangeText={(typed) => onChangeText?.(plainDigits(typed, others.keyboardType))}
            onChange={onChange}
            secureTextEntry={!isVisible}
            autoCorrect={false}
            autoCapitalize="none"
            // Android would offer to keep the text, and fill it in for the next person.
            importantForAutofill="no"
            selection={selection}
            onSelectionChange={({ nativeEvent }) => setSelection(nativeEvent.selection)}
            onFocus={(event) => {
              setFocused(true);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              onBlur?.(event);
              fieldIsLeft();
            }}
            accessibilityLabel={text || contentDescription}
            testID={contentDescription}
            {...spokenVerdict({ isInvalid, message, messageId })}
            style={[
              styles.input,
              isOccupied && !floats ? styles.inputItemWithoutLabel : styles.inputItemWithLabel,
              disable && styles.inputDisabled,
              noOutline,
              style,
            ]}
          />
        </View>
        {showSecureEnable && (
          <Touchable
            accessibilityLabel={t('Commons.ShowText')}
            hitSlop={8}
            onPressIn={() => reveal(true)}
            onPressOut={() => reveal(false)}
            style={styles.iconContainer}
          >
            <VantorIcon name="eye1" size={25} style={styles.icon} />
          </Touchable>
        )}
      </View>
      {/* With a list of messages this space always stays, so that nothing jumps when one appears. */}
      {errorText !== '' && (
        <View id={messageId} {...spoken} style={styles.inputValidationText}>
          {message !== '' && <Text style={styles.message}>{message}</Text>}
        </View>
      )}
    </View>
  );
});

const layout = StyleSheet.create({
  item: { flex: 1, alignSelf: 'stretch' },
});
