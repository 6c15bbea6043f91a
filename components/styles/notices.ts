import { StyleSheet, type ViewStyle } from 'react-native';
import { Fonts, forEachTheme, Primary, themedStyles } from '../theme';

const row = { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'flex-start', margin: 5 } as const;
const noticeText = { flex: 1, fontFamily: Fonts.Ondrea, fontSize: 16, textAlign: 'left' } as const;

export const getErrorNotificationStyles = themedStyles((colors) => ({
  view: { ...row, padding: 20, backgroundColor: colors.errorRed },
  text: { ...noticeText, color: colors.textButtonPrimary, margin: 10 },
  iconContainer: { flexDirection: 'column', alignItems: 'center', justifyContent: 'center', margin: 10 },
  icon: { color: colors.textButtonPrimary },
}));

const aside = { marginVertical: 5, marginHorizontal: 10 } as const;

/** Dark letters on yellow, since white ones would be nearly invisible. */
export const getWarningNotificationStyles = themedStyles((colors) => ({
  view: { ...row, padding: 10, backgroundColor: colors.warningYellow },
  text: { ...noticeText, ...aside, color: Primary.TolvaneBlack },
  iconContainer: { ...aside, flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
  icon: { color: Primary.TolvaneBlack },
}));

export const getDataWarehouseUnavailableErrorStyles = themedStyles((colors) => ({
  view: {
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primaryBackground,
  },
  viewBottom: { marginBottom: 5 },
  text: {
    fontFamily: Fonts.Ondrea,
    fontSize: 16,
    textAlign: 'center',
    color: Primary.TolvaneGray2,
    marginHorizontal: 20,
  },
  icon: { color: Primary.TolvaneGray2 },
}));
export const DataWarehouseUnavailableErrorStylesDark = getDataWarehouseUnavailableErrorStyles('Dark');
export const DataWarehouseUnavailableErrorStylesLight = getDataWarehouseUnavailableErrorStyles('Light');

export const LoadingIconStyles = StyleSheet.create({
  View: { flexDirection: 'row', justifyContent: 'center' },
  Icon: { width: 50, height: 50, margin: 12, alignSelf: 'center' },
});

export const getLoadingComponentStyles = themedStyles((colors) => ({
  View: { flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
  StepText: { textAlign: 'center', fontFamily: Fonts.Ondrea, color: colors.text, margin: 2 },
  InfoText: { textAlign: 'center', fontFamily: Fonts.Ondrea, color: colors.text, padding: 20 },
  InfoTextModal: { borderRadius: 5, backgroundColor: colors.primaryBackground },
}));

export const getLoadingModalStyles = forEachTheme(
  (colors): ViewStyle => ({
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    opacity: 0.7,
    backgroundColor: colors.primaryBackground,
  }),
);
