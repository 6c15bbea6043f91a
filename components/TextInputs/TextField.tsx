import { type Ref, useState } from 'react';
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
import { onControls } from '../Text';
import { forEachTheme, type ThemeName } from '../theme';
import { FloatingLabel } from './FloatingLabel';
import { fieldIsLeft } from './leaveField';
import { noOutline } from './noOutline';
import { plainDigits } from './plainDigits';
import { useSpokenVerdict } from './verdict';

interface TextFieldProps extends TextInputProps {
  readonly theme: ThemeName;
  readonly fieldRef?: Ref<TextInput>;
  /** Adds a floating label. */
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly itemStyle?: StyleProp<ViewStyle>;
}

// Paler than the user's text, but readable on every background.
const getPlaceholderColor = forEachTheme(({ text }) => `${text}B3`);

/** Fields of one line take numbers and names, which an iPhone would correct. */
const asTyped = Platform.OS === 'ios' && { autoCorrect: false };

/** The platform's text input. With `label` it has a label that moves above the text. */
export function TextField({ theme, fieldRef, label, labelStyle, itemStyle, ...input }: TextFieldProps) {
  const [isFocused, setFocused] = useState(false);
  // Remember whether there is a text, for callers that do not pass `value`.
  const [isTyped, setTyped] = useState(Boolean(input.defaultValue));
  const isFilled = input.value === undefined ? isTyped : Boolean(input.value);

  const field = (
    <TextInput
      ref={fieldRef}
      placeholderTextColor={getPlaceholderColor(theme)}
      textAlignVertical={input.multiline ? 'top' : undefined}
      {...(!input.multiline && { ...onControls, ...asTyped })}
      {...input}
      {...useSpokenVerdict()}
      accessibilityLabel={input.accessibilityLabel || label}
      placeholder={label ? undefined : input.placeholder}
      onChangeText={(text) => {
        setTyped(text !== '');
        input.onChangeText?.(plainDigits(text, input.keyboardType));
      }}
      onFocus={(event) => {
        setFocused(true);
        input.onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        input.onBlur?.(event);
        fieldIsLeft();
      }}
      style={[noOutline, label ? styles.belowLabel : undefined, input.style]}
    />
  );
  if (!label) return field;
  return (
    <View style={itemStyle}>
      <FloatingLabel theme={theme} text={label} isUp={isFocused || isFilled} style={labelStyle} />
      {field}
    </View>
  );
}

const styles = StyleSheet.create({
  belowLabel: { paddingTop: 20, paddingBottom: 4 },
});
