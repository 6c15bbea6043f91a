import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { navigationReset } from '../../frame/actions/CommonActions';
import { VtBackButton } from '../../shell/header';
import { settingsViewSlice } from './slice';

declare module '../../../base/navigation' {
  interface Routes {
    /** Whether the server wants to make all databases of the phone anew. */
    SettingsView: { readonly initRequired?: boolean };
  }
}

export const SettingsViewFeature = featureOf(
  settingsViewSlice,
  lazyScreen(() => import('./SettingsView'), {
    SCREEN_PATH: '/SettingsView',
    SCREEN_TITLE: trackScreenTitle('SettingsView.Title'),
    // Opens a new home screen, which then uses the changed settings.
    navigationOptions: ({ navigation }) => ({
      headerLeft: (
        <VtBackButton navigation={navigation} onPress={() => navigationReset(0, navigation, { routeName: 'Main' })} />
      ),
    }),
  }),
);
