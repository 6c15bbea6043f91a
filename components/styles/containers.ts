import { StyleSheet, type ViewStyle } from 'react-native';
import { Colors, forEachTheme, type ThemeName, themedStyles } from '../theme';

export const getStyledHeaderStyles = themedStyles((colors) => ({
  header: { backgroundColor: colors.primaryBackground },
}));

export const getStyledContainerStyles = themedStyles((colors) => ({
  content: { backgroundColor: colors.primaryBackground, padding: 20 },
}));

export const getStyledContentStyles = themedStyles((colors) => ({
  content: { backgroundColor: colors.primaryBackground },
}));

const footer = (backgroundColor: string) => {
  const view: ViewStyle = { flex: 1, flexDirection: 'column', backgroundColor };
  return StyleSheet.create({
    footerBackground: { backgroundColor },
    footerIOS: { backgroundColor, paddingBottom: 25 },
    footerAndroid: { backgroundColor },
    footerViewIOS: view,
    footerViewAndroid: view,
    buttonSection: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 10,
    },
  });
};

export type FooterStyles = ReturnType<typeof footer>;

const usualFooter = forEachTheme((colors) => footer(colors.footerBackground));
const transparentFooter = footer(Colors.dark.primaryBackground);

/** Only the Dark footer has a transparent version, which has the colour of the screen. */
export const getStyledFooterStyles = (theme: ThemeName, transparentBackground = false): FooterStyles =>
  transparentBackground && theme === 'Dark' ? transparentFooter : usualFooter(theme);
