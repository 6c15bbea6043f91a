import { StyleSheet, Text, View } from 'react-native';
import { Capability, type FeatureBundle, Reducer, Route } from '../../base/capabilities/model';
import type { Screen } from '../../base/navigation';
import { t } from '../../base/texts';
import { getTheme } from '../../components/theme';

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 32, gap: 12 },
  title: { fontSize: 22, textAlign: 'center' },
  text: { fontSize: 16, textAlign: 'center' },
});

const inks = { Dark: '#FAFAFA', Light: '#242424' };
const papers = { Dark: '#181818', Light: '#FAFAFA' };

/** Stands where a screen will be: its title, and the plain word that it is not there yet. */
export function placeholderScreen(title: string): Screen {
  const Placeholder: Screen = () => {
    const theme = getTheme();
    return (
      <View style={[styles.page, { backgroundColor: papers[theme] }]}>
        <Text role="heading" style={[styles.title, { color: inks[theme] }]}>
          {t(title)}
        </Text>
        <Text style={[styles.text, { color: inks[theme] }]}>This screen is not there yet.</Text>
      </View>
    );
  };
  Placeholder.navigationOptions = () => ({ title: t(title) });
  return Placeholder;
}

export const placeholderFeature = (NAME: string, title: string): FeatureBundle => ({
  NAME,
  View: placeholderScreen(title),
  reducer: (state = {}) => state,
});

/** A capability that is not there yet: its slices and routes under their names, so that the rest can count on them. */
export const placeholderCapability = (
  slices: readonly string[],
  screens: readonly (readonly [route: string, title: string])[],
): Capability =>
  new Capability(
    slices.map((name) => new Reducer(name, (state = {}) => state)),
    screens.map(([route, title]) => new Route(route, placeholderScreen(title))),
  );
