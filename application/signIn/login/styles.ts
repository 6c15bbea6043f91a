import { Fonts, Primary, themedStyles } from '../../../components/theme';

export const getLoginAzureStyles = themedStyles((colors) => ({
  scroll: { flexGrow: 1, paddingHorizontal: 24, alignItems: 'stretch' },
  column: { flexGrow: 1, alignSelf: 'center', width: '100%', maxWidth: 420 },
  middle: { flexGrow: 1, justifyContent: 'center', paddingVertical: 16 },
  controls: { gap: 12 },
  help: { gap: 12 },
  phoneRow: { flexDirection: 'row', flexWrap: 'wrap' },
  offlineTitle: { fontFamily: Fonts.OndreaBold, fontSize: 17, lineHeight: 24, color: colors.warningYellow },
  text: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 22, color: colors.text },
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
