import { type FeatureBundle, featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import type { NavigationOptionsOf, Screen } from '../../../base/navigation';
import { trackScreenTitle } from '../../../base/statistics';
import { ExitButton, ReloadButton } from './headerButtons';
import { modulesListSlice } from './slice';

declare module '../../../base/navigation' {
  interface Routes {
    ModulesListScreen: {
      /** The user lost the module that the app runs. */
      readonly activeModuleRemoved?: boolean;
      /** The modules whose databases the server wants to make anew. */
      readonly modulesToReinitialize?: readonly string[];
      /** A notification opens the screen with these. Only the text "true" counts. */
      readonly automaticDownload?: string | boolean;
      readonly automaticRefresh?: string | boolean;
    };
    ForcedModuleSwitchScreen: Routes['ModulesListScreen'];
  }
}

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
