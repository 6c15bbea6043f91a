import { CommonColors, Fonts, Primary, themedStyles } from '../../../../../components/theme';

export const getTableStyles = themedStyles((colors) => ({
  table: { flex: 1, backgroundColor: colors.primaryBackground },
  titles: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.primaryBackground,
  },
  row: { flexDirection: 'row', alignItems: 'stretch', minHeight: 48, backgroundColor: colors.primaryBackground },
  evenRow: { backgroundColor: colors.evenItemTable },
  cell: { justifyContent: 'center', alignItems: 'center', paddingHorizontal: 4, paddingVertical: 6 },
  title: { fontFamily: Fonts.OndreaBold, fontSize: 14, textAlign: 'center', color: colors.text },
  text: { fontFamily: Fonts.Ondrea, fontSize: 14, textAlign: 'center', color: colors.text },
  /** The text stands on a signal colour, which is the same in both themes. */
  textOnGround: { color: Primary.TolvaneBlack },
  fixed: { flexDirection: 'row', borderRightWidth: 1, borderColor: colors.border },
  window: { flex: 1, overflow: 'hidden' },
  strip: { flexDirection: 'row', alignItems: 'stretch', flexGrow: 1 },
  hint: { color: CommonColors.blueOk },
}));
