import { StyleSheet, type ViewStyle } from 'react-native';
import { Fonts, forEachTheme, themedStyles } from '../theme';

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;
const frame = { borderWidth: 0.6, borderRadius: 3 } as const;

export const getButtonStyles = themedStyles((colors) => ({
  buttonOpacity: {
    ...frame,
    ...row,
    alignSelf: 'stretch',
    margin: 5,
    paddingHorizontal: 16,
    backgroundColor: colors.buttonSecondary,
    borderColor: colors.border,
  },
  buttonText: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text, textAlign: 'center', flexShrink: 1 },
  buttonIcon: { fontSize: 15, marginLeft: 8, backgroundColor: 'transparent', color: colors.text },
  buttonEnabled: { opacity: 1 },
  buttonDisabled: { opacity: 0.4 },
}));

export const getFooterButtonStyles = forEachTheme((colors, theme) => {
  const { buttonText } = getButtonStyles(theme);
  return StyleSheet.create({
    buttonOpacity: { ...frame, ...row, flex: 1, margin: 5, paddingHorizontal: 8 },
    // A line of a footer is hardly higher than a button.
    inLines: { marginVertical: 1 },
    primaryButtonOpacity: { backgroundColor: colors.buttonPrimary, borderColor: colors.buttonPrimary },
    secondaryButtonOpacity: { backgroundColor: colors.buttonSecondary, borderColor: colors.borderButtonSecondary },
    primaryButtonText: { ...buttonText, color: colors.textButtonPrimary },
    secondaryButtonText: { ...buttonText, color: colors.text },
  });
});

const target: ViewStyle = { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' };

export const getIconButtonStyles = themedStyles((colors) => ({
  touchableOpactiy: target,
  view: { backgroundColor: 'transparent', alignItems: 'center', justifyContent: 'center' },
  image: { color: colors.text },
}));
