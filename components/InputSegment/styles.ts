import { getInputWithIconStyles } from '../styles';
import { asHighAsText } from '../TextInputs/asHighAsText';
import { CommonColors, themedStyles } from '../theme';

export const commonStyles = { invalidTextColor: CommonColors.errorRed } as const;

export const getInputSegmentStyles = themedStyles((colors, theme) => ({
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
  input: { ...getInputWithIconStyles(theme).input, width: '100%' },
  /** A single line is in the middle, as in other fields. */
  growing: { ...asHighAsText, paddingVertical: 14 },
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
  inputValidationText: { ...getInputWithIconStyles(theme).inputValidationText, color: commonStyles.invalidTextColor },
}));
