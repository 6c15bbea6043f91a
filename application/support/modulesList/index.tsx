import { type FeatureBundle, featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import type { NavigationOptionsOf, Screen } from '../../../base/navigation';
import { trackScreenTitle } from '../../../base/statistics';
import { ExitButton, ReloadButton } from './headerButtons';
import { modulesListSlice } from './slice';

interface ModulesListBundle extends FeatureBundle {
  /** The same screen for a user who lost the running module. They can only leave the app. */
  readonly ForcedModuleSwitchScreen: { readonly screen: Screen; readonly navigationOptions: NavigationOptionsOf };
}

const View = lazyScreen(() => import('./ModulesListView'), {
  SCREEN_PATH: '/ModulesListScreen',
  SCREEN_TITLE: trackScreenTitle('CodePush.Title'),
  navigationOptions: () => ({ headerRight: <ReloadButton /> }),
});

export const ModulesListFeature: ModulesListBundle = {
  ...featureOf(modulesListSlice, View),
  ForcedModuleSwitchScreen: {
    screen: View,
    navigationOptions: ({ navigation }) => ({
      headerLeft: <ExitButton navigation={navigation} />,
      drawerLockMode: 'locked-closed',
    }),
  },
};
