import { Fonts, themedStyles } from '../theme';

export const getCheckboxStyles = themedStyles((colors) => ({
  checkbox: {
    width: 22,
    height: 22,
    borderRadius: 3,
    borderTopWidth: 0.6,
    borderRightWidth: 0.6,
    borderBottomWidth: 0.6,
    borderLeftWidth: 0.6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  borderChecked: { borderColor: colors.buttonPrimary },
  borderUnchecked: { borderColor: colors.border },
  // The box draws its own background when it is checked.
  colorChecked: {},
  colorUnchecked: { backgroundColor: colors.checkboxBackground },
  container: { minHeight: 44, justifyContent: 'center' },
  checkboxContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  labelContainer: { flexShrink: 1, paddingLeft: 12, paddingVertical: 8 },
  labelText: { fontFamily: Fonts.Ondrea, fontSize: 14, color: colors.text },
}));
