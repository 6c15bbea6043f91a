import { Fonts, themedStyles } from '../../../components/theme';

export const getSettingsStyles = themedStyles((colors) => ({
  section: { paddingBottom: 12 },
  header: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: colors.sectionHeaderBackground,
  },
  headerText: { fontFamily: Fonts.OndreaBold, fontSize: 18, color: colors.text },
  row: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  /** The name above its value, both over the whole width. */
  stacked: { paddingHorizontal: 16, paddingTop: 10 },
  label: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 20, color: colors.text, flexShrink: 1 },
  value: { fontFamily: Fonts.OndreaBold, fontSize: 15, lineHeight: 20, color: colors.text, flexShrink: 1 },
  control: { width: '50%', alignItems: 'flex-end' },
}));
