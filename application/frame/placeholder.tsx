import { View } from 'react-native';
import type { FeatureBundle } from '../../base/capabilities/model';
import type { Screen } from '../../base/navigation';
import { t } from '../../base/texts';
import { Text } from '../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../components/theme';

const getPlaceholderStyles = themedStyles((colors) => ({
  page: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    padding: 32,
    gap: 12,
    backgroundColor: colors.primaryBackground,
  },
  title: { color: colors.text, fontFamily: Fonts.OndreaBold, fontSize: 22, textAlign: 'center' },
  text: { color: colors.text, fontFamily: Fonts.Ondrea, fontSize: 16, textAlign: 'center' },
}));

/** Stands where a screen will be: its title, and the plain word that it is not there yet. */
export function placeholderScreen(title: string): Screen {
  const Placeholder: Screen = () => {
    const styles = getPlaceholderStyles(useTheme());
    return (
      <View style={styles.page}>
        <Text role="heading" style={styles.title}>
          {t(title)}
        </Text>
        <Text style={styles.text}>This screen is not there yet.</Text>
      </View>
    );
  };
  Placeholder.navigationOptions = () => ({ title: t(title) });
  return Placeholder;
}

export const placeholderSlice = (NAME: string) => ({ NAME, reducer: (state = {}) => state });

/** The slice and route of a screen that is not there yet, so that the rest can count on them. */
export const placeholderFeature = (NAME: string, title: string): FeatureBundle => ({
  ...placeholderSlice(NAME),
  View: placeholderScreen(title),
});
