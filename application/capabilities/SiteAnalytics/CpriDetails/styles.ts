import { Fonts, Primary, themedStyles } from '../../../../components/theme';

export const getCpriDetailsStyles = themedStyles((colors, theme) => ({
  page: { paddingVertical: 12 },
  site: { fontFamily: Fonts.OndreaBold, fontSize: 18, textAlign: 'center', color: colors.text },
  fact: { fontFamily: Fonts.Ondrea, fontSize: 15, textAlign: 'center', color: colors.text },
  boards: { flexDirection: 'row', gap: 8, padding: 8 },
  board: { flex: 1 },
  boardTitle: { fontFamily: Fonts.OndreaBold, fontSize: 15, textAlign: 'center', color: colors.text, margin: 4 },
  card: { flex: 1, borderWidth: 1, borderColor: colors.border, borderRadius: 4, padding: 10, gap: 4 },
  code: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
  place: { fontFamily: Fonts.Ondrea, fontSize: 17, color: colors.text },
  measured: { flexDirection: 'row', justifyContent: 'space-between' },
  value: {
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    color: theme === 'Dark' ? Primary.TolvaneGray3 : Primary.TolvaneGray2,
  },
  sectionTitle: {
    fontFamily: Fonts.Ondrea,
    fontSize: 18,
    textAlign: 'center',
    padding: 8,
    marginTop: 8,
    color: colors.text,
    backgroundColor: colors.sectionHeaderBackground,
  },
  sectionText: { fontFamily: Fonts.Ondrea, fontSize: 15, textAlign: 'center', padding: 12, color: colors.text },
}));
