import { vantorToast } from '../../../base/utils/vantorToast';

/** Opens the companion app with that id of the catalogue. */
export const requestLaunchApp = async (_appId: string): Promise<void> => {
  // No catalogue is loaded yet, so there is nothing to launch.
  vantorToast.showShortToast('Config not found for that application');
};
