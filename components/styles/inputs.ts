import { StyleSheet } from 'react-native';
import { Colors, Fonts, forEachTheme, type ThemeColorSet, themedStyles } from '../theme';

const inputs = (colors: ThemeColorSet) =>
  ({
    inputSection: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 48,
      borderWidth: 0.6,
      borderRadius: 3,
      borderColor: colors.border,
      backgroundColor: colors.secondaryBackground,
    },
    inputSectionInvalid: { borderColor: colors.errorRed },
    inputItem: { flex: 1 },
    input: {
      flex: 1,
      minWidth: 0,
      minHeight: 46,
      paddingHorizontal: 12,
      paddingVertical: 10,
      fontFamily: Fonts.Ondrea,
      fontSize: 15,
      color: colors.text,
    },
    inputLabel: { fontFamily: Fonts.Ondrea },
    icon: { fontFamily: Fonts.Ondrea, color: colors.text },
    iconContainer: { alignSelf: 'stretch', minWidth: 44, alignItems: 'center', justifyContent: 'center' },
    inputDisabled: { backgroundColor: colors.inputDisabled, opacity: 0.3 },
    inputValidationText: {
      fontFamily: Fonts.Ondrea,
      fontSize: 13,
      paddingTop: 4,
      paddingHorizontal: 2,
      color: colors.errorRed,
    },
    validationText: { marginBottom: 4 },
  }) as const;

export const getInputWithIconStyles = themedStyles(inputs);

export const getInputWithButtonStyles = themedStyles((colors) => ({
  ...inputs(colors),
  view: { flexDirection: 'row', height: 55 },
  button: { width: '50%', height: 55 },
  buttonView: { width: '50%', height: 55 },
}));

const eachSide = (width: number, color: string) =>
  ({
    borderTopWidth: width,
    borderRightWidth: width,
    borderBottomWidth: width,
    borderLeftWidth: width,
    borderTopColor: color,
    borderRightColor: color,
    borderBottomColor: color,
    borderLeftColor: color,
  }) as const;

export const getSignumInputStyles = forEachTheme((colors) => {
  const { validationText: _, ...common } = inputs(colors);
  const { borderWidth, borderColor, ...section } = common.inputSection;
  return StyleSheet.create({
    ...common,
    // The border is dark in both themes.
    inputSection: { ...section, ...eachSide(0.6, Colors.dark.border), backgroundColor: colors.primaryBackground },
    inputSectionInvalid: eachSide(1, colors.errorRed),
    inputItem: { width: '86%' },
    inputDisabled: { backgroundColor: colors.inputDisabled },
    inputValidationText: { ...common.inputValidationText, color: colors.text },
    inputLabelInvalid: { fontFamily: Fonts.Ondrea, color: colors.errorRed, opacity: 1 },
  });
});
