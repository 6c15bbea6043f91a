import { Colors, Fonts, themedStyles } from '../theme';

export const getResetPasswordModalStyles = themedStyles((colors, theme) => {
  const textColor = theme === 'Dark' ? colors.modalWindowFontColor : colors.text;
  return {
    title: { fontFamily: Fonts.Ondrea, fontSize: 16, color: textColor, marginTop: 5, marginBottom: 15 },
    message: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 22, color: textColor },
    modalView: {
      backgroundColor: theme === 'Dark' ? colors.modalWindowBackground : colors.primaryBackground,
      borderColor: 'rgba(0, 0, 0, 0.1)',
      borderWidth: 1,
      borderRadius: 5,
      padding: 20,
      width: '100%',
      maxWidth: 480,
      maxHeight: '100%',
    },
    modalFooter: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 10, marginTop: 10, paddingTop: 10 },
    defaultButton: {
      minWidth: 80,
      minHeight: 44,
      paddingHorizontal: 16,
      paddingVertical: 8,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 3,
      backgroundColor: colors.modalWindowCloseBackgroundColor,
      borderColor: Colors.dark.modalWindowCloseBackgroundColor,
    },
    defaultTextColor: {
      fontFamily: Fonts.Ondrea,
      fontSize: 16,
      textAlign: 'center',
      color: colors.modalWindowCloseTextColor,
    },
    defaultTransparentButton: { backgroundColor: 'transparent', borderColor: colors.border },
    // In the colour of the border "No" would be hard to read, especially in the Light theme.
    defaultTransparentButtonText: { color: textColor },
  };
});
