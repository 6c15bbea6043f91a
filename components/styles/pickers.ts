import { StyleSheet } from 'react-native';
import { Colors, CommonColors, Fonts, forEachTheme, type ThemeColorSet, themedStyles } from '../theme';

const dark = Colors.dark;
const line = (colors: ThemeColorSet) => ({ borderBottomWidth: 0.6, borderBottomColor: colors.border }) as const;
const plain = { borderWidth: 0, borderRadius: 0 } as const;

export const getModalPickerStyles = themedStyles((colors, theme) => ({
  pickerContainer: { flexGrow: 1, flexShrink: 1, alignSelf: 'stretch' },
  inputSection: {
    minHeight: 50,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.border,
    backgroundColor: colors.primaryBackground,
    justifyContent: 'center',
  },
  inputSectionInvalid: { borderColor: dark.errorRed },
  inputDisabled: { backgroundColor: colors.inputDisabled, ...(theme === 'Dark' && { opacity: 0.3 }) },
  inputValidationText: {
    fontFamily: Fonts.Ondrea,
    fontSize: 13,
    paddingTop: 4,
    paddingHorizontal: 2,
    color: dark.errorRed,
  },

  style: { backgroundColor: colors.primaryBackground },
  selectStyle: { ...plain, width: '100%' },
  touchableStyle: { ...plain, width: '100%' },
  selectTextStyle: { fontFamily: Fonts.Ondrea, fontSize: 17, color: colors.text },
  optionStyle: { ...line(colors), minHeight: 48, paddingHorizontal: 16, paddingVertical: 12, justifyContent: 'center' },
  optionTextStyle: { fontFamily: Fonts.Ondrea, fontSize: 17, color: colors.text, textAlign: 'center' },
  optionContainerStyle: { backgroundColor: colors.secondaryBackground, borderRadius: 5 },
  cancelStyle: {
    minHeight: 48,
    marginTop: 8,
    borderRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.buttonPrimary,
  },
  cancelTextStyle: { fontFamily: Fonts.Ondrea, fontSize: 17, color: CommonColors.textOnColors },
  childrenContainerStyle: { backgroundColor: 'transparent' },

  viewParentOfInputAndIcon: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 50 },
  textInput: {
    width: '80%',
    fontFamily: Fonts.Ondrea,
    fontSize: 17,
    color: colors.text,
  },
  textInInput: { textAlign: 'center' },
  iconInInput: { color: colors.text },
}));

export const getMultiChoicePickerStyles = forEachTheme((colors, theme) => {
  const optionText = { fontFamily: Fonts.Ondrea, fontSize: 17, color: colors.modalWindowFontColor } as const;
  const option = { ...line(colors), minHeight: 48, paddingHorizontal: 12, alignItems: 'center' } as const;
  return StyleSheet.create({
    modalView: {
      borderRadius: 5,
      overflow: 'hidden',
      backgroundColor: theme === 'Dark' ? colors.modalWindowBackground : colors.primaryBackground,
    },
    linkInModal: { ...optionText, textAlign: 'center' },
    linkButtonInModal: { ...option, justifyContent: 'center' },
    lastLinkButtonInModal: { ...option, justifyContent: 'center', borderBottomWidth: 0 },
    checkedLinkButtonInModal: { ...option, flexDirection: 'row', backgroundColor: 'rgba(0, 130, 240, 0.7)' },
    checkedLinkInModal: { ...optionText, width: '90%' },
    iconInInput: { width: '10%', color: colors.text },
    modalFooterButton: {
      minHeight: 48,
      borderWidth: 1,
      borderRadius: 3,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.modalWindowCloseBackgroundColor,
      borderColor: dark.modalWindowCloseBackgroundColor,
    },
    closeColor: { fontFamily: Fonts.Ondrea, fontSize: 17, color: dark.modalWindowCloseTextColor },
  });
});

export const getFilePickerStyles = themedStyles((colors) => ({
  label: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
  text: { fontFamily: Fonts.Ondrea, fontSize: 14, color: colors.text, flexShrink: 1 },
  list: { paddingVertical: 8 },
  iconColor: { color: colors.text },
}));
