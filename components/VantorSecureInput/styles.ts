import { StyleSheet } from 'react-native';
import { Colors, Fonts, type ThemeName } from '../theme';

const { dark, light } = Colors;

const label = {
  position: 'absolute',
  left: 12,
  right: 12,
  fontFamily: Fonts.Ondrea,
  color: dark.placeholder,
  pointerEvents: 'none',
} as const;

const regular = {
  touchableOpacity: { alignSelf: 'stretch' },
  inputSection: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 3,
    backgroundColor: dark.azure.inputBackground,
  },
  inputSectionNoFocus: { borderColor: dark.azure.inputBorder },
  inputSectionFocused: { borderColor: dark.azure.inputBorderFocused },
  inputSectionInvalid: { borderColor: dark.errorRed },
  // No line heights: Android would enlarge them beyond the letters, and push the label onto the text.
  inputLabelRegular: { ...label, top: 13, fontSize: 15 },
  inputLabelFloating: { ...label, top: 3, fontSize: 11 },
  inputLabelHidden: { display: 'none' },
  // This space belongs to the field, so that a press on its upper edge counts, too.
  inputItemWithLabel: { paddingTop: 14 },
  inputItemWithoutLabel: { paddingTop: 0 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 12,
    paddingVertical: 0,
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    color: dark.text,
  },
  inputDisabled: { backgroundColor: dark.inputDisabled },
  iconContainer: { alignSelf: 'stretch', minWidth: 48, alignItems: 'center', justifyContent: 'center' },
  icon: { color: dark.placeholder },
  inputValidationText: { minHeight: 36, paddingTop: 4, paddingHorizontal: 2 },
  message: { fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 16, color: dark.text },
} as const;

export const SecureInputStylesDark = StyleSheet.create(regular);

export const SecureInputStylesDarkSmall = StyleSheet.create({
  ...regular,
  touchableOpacity: { ...regular.touchableOpacity, height: 64 },
  inputSection: { ...regular.inputSection, height: 32 },
  inputLabelRegular: { ...regular.inputLabelRegular, top: 6, fontSize: 14 },
  input: { ...regular.input, fontSize: 14 },
  icon: { ...regular.icon, fontSize: 14 },
});

const paleText = { color: light.text, opacity: 0.7 } as const;

export const SecureInputStylesLight = StyleSheet.create({
  ...regular,
  inputSection: { ...regular.inputSection, backgroundColor: light.primaryBackground },
  inputSectionInvalid: { ...regular.inputSectionInvalid, borderBottomColor: light.errorRed },
  input: { ...regular.input, color: light.text },
  // The dark theme's grey would be hard to read on this background.
  inputLabelRegular: { ...regular.inputLabelRegular, ...paleText },
  inputLabelFloating: { ...regular.inputLabelFloating, ...paleText },
  inputDisabled: { backgroundColor: light.inputDisabled },
  icon: { color: light.text },
  message: { ...regular.message, color: light.text },
});

export const SecureInputStyles = { Dark: SecureInputStylesDark, Light: SecureInputStylesLight } as const;
export const SecureInputStylesSmall = { Dark: SecureInputStylesDarkSmall, Light: SecureInputStylesLight } as const;

export type SecureInputSize = 'Large' | 'Small';

export const getSecureInputStyles = (theme: ThemeName, size?: SecureInputSize) =>
  (size === 'Small' ? SecureInputStylesSmall : SecureInputStyles)[theme];
