import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { BrandColors, Colors, Fonts, forEachTheme, themedStyles } from '../theme';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

export const TolvaneToolbarMenuStyles = StyleSheet.create({
  headerIcon: { ...centred, width: 30, height: 30, marginRight: 10 },
  iconColor: { color: Colors.dark.headerText },
});

export const getToolbarMenuStyles = forEachTheme((colors) => ({
  menu: {
    backgroundColor: colors.secondaryBackground,
    borderWidth: 0.2,
    borderColor: colors.border,
  } satisfies ViewStyle,
  menuItem: {
    container: { backgroundColor: colors.secondaryBackground } satisfies ViewStyle,
    text: { color: colors.text, fontFamily: Fonts.Ondrea } satisfies TextStyle,
  },
  underlayColor: colors.hover,
}));

export const LoginLogoStyles = StyleSheet.create({
  logoContainer: centred,
  logoImage: { height: 80 },
  logoImageMax: { height: 100 },
});

export const getLoginTitleStyles = themedStyles((colors) => ({
  loginTitle: {
    fontFamily: Fonts.OndreaBold,
    fontSize: 20,
    marginBottom: 5,
    textAlign: 'center',
    color: colors.text,
  },
}));

export const LoginLogoAzureStyles = StyleSheet.create({
  logoContainer: { flexDirection: 'column', alignItems: 'flex-start', justifyContent: 'flex-start' },
  logoImage: { height: 70 },
  logoImageMax: { height: 80 },
});

export const getLoginTitleAzureStyles = themedStyles((colors) => ({
  loginTitle: {
    fontFamily: Fonts.Ondrea,
    fontSize: 18,
    fontWeight: 'normal',
    marginTop: 0,
    marginLeft: 0,
    marginBottom: 5,
    textAlign: 'left',
    color: colors.text,
  },
}));

export const ActionBoxStyles = StyleSheet.create({
  iconElementContainer: { ...centred, flex: 1, flexDirection: 'row' },
  iconElementIcon: { fontSize: 20, color: Colors.dark.text },
  iconElementText: { fontSize: 14, color: Colors.dark.text },
  listElement: { backgroundColor: Colors.dark.primaryBackground },
  footerButton: { margin: 5 },
  footerContainer: { height: 55 },
  labelName: { color: BrandColors.Primary.TolvaneGray5, fontSize: 14 },
  labelValue: { fontSize: 13 },
});

export const HeaderMainScreenStyles = StyleSheet.create({
  headerTitle: { color: Colors.dark.secondaryBackground },
});
