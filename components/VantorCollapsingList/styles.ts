import { Fonts, Secondary, themedStyles } from '../theme';

export const getCollapsingListStyles = themedStyles((colors) => ({
  header: { width: '100%', minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  arrow: { width: 36, textAlign: 'center', color: colors.text },
  title: { flex: 1, fontFamily: Fonts.Ondrea, fontSize: 18, color: colors.text },
  add: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  addIcon: { color: Secondary.TolvaneGreen },
  badge: {
    minWidth: 28,
    paddingVertical: 4,
    borderRadius: 14,
    backgroundColor: colors.secondaryBackground,
    pointerEvents: 'none',
  },
  badgeText: { fontFamily: Fonts.Ondrea, fontSize: 14, textAlign: 'center', color: colors.text },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingLeft: 50, paddingRight: 16 },
  rowText: { flex: 1, fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
  rowIcon: { color: colors.text },
}));
