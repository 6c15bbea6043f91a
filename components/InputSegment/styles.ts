import { CommonColors, Fonts, themedStyles } from '../theme';

export const commonStyles = { invalidTextColor: CommonColors.errorRed } as const;

export const getInputSegmentStyles = themedStyles((colors) => ({
  inputSection: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colors.border,
    backgroundColor: colors.secondaryBackground,
    overflow: 'hidden',
  },
  inputSectionInvalid: { borderColor: CommonColors.errorRed },
  touchOpac: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: colors.secondaryBackground,
    borderColor: colors.border,
  },
  input: {
    flex: 1,
    width: '100%',
    minWidth: 0,
    minHeight: 46,
    paddingHorizontal: 12,
    paddingVertical: 10,
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    color: colors.text,
  },
  inputDisabled: { backgroundColor: colors.inputDisabled },
  icon: { color: colors.text },
  iconContainer: {
    alignSelf: 'stretch',
    minWidth: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondaryBackground,
    borderColor: colors.border,
    borderLeftWidth: 0.6,
  },
  iconEndSegment: { color: colors.text, backgroundColor: colors.secondaryBackground },
  inputValidationText: {
    fontFamily: Fonts.Ondrea,
    fontSize: 13,
    paddingTop: 4,
    paddingHorizontal: 2,
    color: commonStyles.invalidTextColor,
  },
}));
