import { vantorToast } from '../../../base/utils/vantorToast';
import { getAppConfigById, launchForSingle } from '../catalogue';

export { getExtras } from './getExtras';

/** Opens the companion app with that id of the catalogue. */
export async function requestLaunchApp(appId: string): Promise<void> {
  const app = await getAppConfigById(appId);
  // The app cannot tell yet which apps are installed, and so starts none: the wizard knows what to do.
  if (app) launchForSingle(app);
  else vantorToast.showShortToast('Config not found for that application');
}
