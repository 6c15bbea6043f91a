import { getStore } from '../../../base/holders/storeHolder';
import type { Navigation } from '../../../base/navigation';
import { trackEvent } from '../../../base/statistics';
import { t } from '../../../base/texts';
import { VantorToolbarButton } from '../../../components/VantorToolbarButton';
import { exitApplication } from '../../frame/actions/ExitApplication';
import { VtBackButton } from '../../shell/header/buttons';

async function reload(): Promise<void> {
  trackEvent({ action: 'Header button pressed', label: 'Reload' });
  // The screen is open, so its code is loaded. Importing the function directly would load it at every start.
  const { synchronizeApplications } = await import('./ModulesListView');
  await getStore()?.dispatch(synchronizeApplications());
}

export const ReloadButton = () => (
  <VantorToolbarButton iconName="reload1" contentDescription={t('Commons.Refresh')} onPress={reload} />
);

/** Leaves the app, for when there is no screen to go back to. */
export const ExitButton = ({ navigation }: { readonly navigation: Navigation }) => (
  <VtBackButton navigation={navigation} onPress={() => void exitApplication(true)} />
);
