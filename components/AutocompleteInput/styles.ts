import { Fonts, themedStyles } from '../theme';

export const getAutoCompleteInputStyles = themedStyles((colors) => ({
  container: { flex: 1, paddingTop: 25, backgroundColor: colors.primaryBackground },
  autocompleteContainer: { position: 'absolute', top: 25, right: 0, bottom: 0, left: 0, zIndex: 1 },
  inputContainer: {
    minHeight: 48,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.primaryBackground,
  },
  autocomplete: {
    minHeight: 48,
    paddingHorizontal: 16,
    backgroundColor: 'transparent',
    fontFamily: Fonts.Ondrea,
    fontSize: 14,
    color: colors.text,
  },
  item: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  itemText: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
}));
