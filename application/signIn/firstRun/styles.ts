import { Fonts, themedStyles } from '../../../components/theme';

export const getFirstAppRunViewStyles = themedStyles((colors) => ({
  scroll: { flexGrow: 1, paddingHorizontal: 24 },
  column: { flexGrow: 1, alignSelf: 'center', width: '100%', maxWidth: 420, gap: 16, paddingBottom: 16 },
  message: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 22, color: colors.text },
  info: { fontFamily: Fonts.OndreaBold, fontSize: 15, lineHeight: 22, color: colors.text },
  field: { paddingBottom: 14 },
  texts: { gap: 16, paddingBottom: 12 },
}));
