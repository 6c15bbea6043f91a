import { Fonts, Primary, themedStyles } from '../../../components/theme';

export const getLoginAzureStyles = themedStyles((colors, theme) => ({
  scroll: { flexGrow: 1, paddingHorizontal: 24, alignItems: 'stretch' },
  column: { flexGrow: 1, alignSelf: 'center', width: '100%', maxWidth: 420 },
  middle: { flexGrow: 1, justifyContent: 'center', paddingVertical: 16 },
  controls: { gap: 12 },
  help: { gap: 12 },
  phoneRow: { flexDirection: 'row', flexWrap: 'wrap' },
  offlineTitle: {
    fontFamily: Fonts.OndreaBold,
    fontSize: 17,
    lineHeight: 24,
    alignSelf: 'flex-start',
    borderRadius: 3,
    paddingHorizontal: 8,
    marginHorizontal: -8,
    // Yellow letters cannot be read on a light background.
    ...(theme === 'Dark' ? { color: colors.warningYellow } : { backgroundColor: colors.warningYellow }),
  },
  // The notice brings a margin of its own, which this takes back.
  errors: { marginHorizontal: -5 },
  text: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 22, color: colors.text },
  otherWay: { marginTop: 12 },
  heading: { fontFamily: Fonts.OndreaBold, fontSize: 15, lineHeight: 22, color: colors.modalWindowFontColor },
  note: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 22, color: colors.modalWindowFontColor },
  linkArea: { alignSelf: 'center', minHeight: 44, justifyContent: 'center' },
  link: {
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    lineHeight: 22,
    textDecorationLine: 'underline',
    textDecorationStyle: 'dotted',
    color: colors.modalWindowFontColor,
  },
  linkInMiddle: { textAlign: 'center' },
  linkOffline: { color: Primary.TolvaneGray3 },
}));

export const getAppVersionViewStyle = themedStyles(() => ({
  text: {
    fontFamily: Fonts.Ondrea,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: Primary.TolvaneGray3,
  },
}));
