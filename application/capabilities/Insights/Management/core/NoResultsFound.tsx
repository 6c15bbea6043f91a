import { View } from 'react-native';
import { t } from '../../../../../base/texts';
import { Text } from '../../../../../components/Text';
import { Fonts, type ThemeName, themedStyles, withTheme } from '../../../../../components/theme';

export const getNoResultFoundStyles = themedStyles((colors) => ({
  view: { alignItems: 'center', justifyContent: 'center', paddingVertical: 30 },
  text: { color: colors.text, fontFamily: Fonts.Ondrea },
}));

export const NoResultsFound = withTheme(({ theme }: { readonly theme: ThemeName }) => {
  const styles = getNoResultFoundStyles(theme);
  return (
    <View style={styles.view} aria-live="polite">
      <Text style={styles.text}>{t('Commons.NoResultWereFound')}</Text>
    </View>
  );
});
