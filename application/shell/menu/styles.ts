import { getStyledContentStyles } from '../../../components/styles';
import { Fonts, themedStyles } from '../../../components/theme';

export const getTileStyles = themedStyles((colors) => ({
  tile: {
    flex: 1,
    margin: 6,
    padding: 12,
    justifyContent: 'space-between',
    borderRadius: 5,
    borderBottomWidth: 5,
    backgroundColor: colors.tileBackground,
  },
  icon: { width: 50, color: colors.tileIcon },
  text: { fontFamily: Fonts.OndreaBold, color: colors.tileText },
}));

export const getMenuTilesContainerStyles = themedStyles((colors, theme) => ({
  content: getStyledContentStyles(theme).content,
  flatListStyle: { padding: 6 },
  col: { flexDirection: 'row', justifyContent: 'center' },
  colVertical: { width: '50%' },
  colHorizontal: { width: '25%' },
  headerView: { paddingHorizontal: 18, paddingTop: 20, paddingBottom: 8 },
  headerIcon: { fontSize: 50, color: colors.icon },
  headerTitle: { fontFamily: Fonts.Ondrea, fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.text },
  headerTitleBold: { fontFamily: Fonts.OndreaBold },
}));

export const getMenuSubsectionContainerStyles = themedStyles((colors, theme) => ({
  content: getStyledContentStyles(theme).content,
  coloredBorder: { borderLeftWidth: 5 },
  headerView: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  headerIcon: { color: colors.icon },
  headerTitle: { fontFamily: Fonts.OndreaBold, fontSize: 18, color: colors.text },
  menuItem: { width: '100%', flexDirection: 'row', paddingHorizontal: 12, paddingTop: 12 },
  text: { fontSize: 18 },
}));

export const getDrawerMenuStyles = themedStyles((colors) => ({
  container: { flex: 1, backgroundColor: colors.primaryBackground },
  statusBar: { backgroundColor: colors.headerBackground },
  header: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  headerTitle: { fontFamily: Fonts.OndreaBold, fontSize: 18, color: colors.drawerMenuText },
  icon: { width: 24, textAlign: 'center', color: colors.icon },
  section: { minHeight: 45, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 14 },
  sectionTexts: { flex: 1, paddingVertical: 6 },
  sectionText: { fontFamily: Fonts.Ondrea, fontSize: 16, lineHeight: 20, color: colors.listItemTitle },
  sectionDescription: { fontFamily: Fonts.Ondrea, fontSize: 11, lineHeight: 15, color: colors.menuSectionUnderText },
  subSection: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 50, paddingRight: 14 },
  subItem: { minHeight: 44, justifyContent: 'center', paddingLeft: 84, paddingRight: 14 },
  subText: { flex: 1, fontFamily: Fonts.Ondrea, fontSize: 14, color: colors.listItemTitle },
}));
