import type { LaunchProperties, Navigation } from '../../../base/navigation';
import { launch } from '../../../device/launch';
import { getAppConfigByPackageName } from '../../companionApps/catalogue';
import { getExtras } from '../../companionApps/launcher';
import { log } from '../login/formActions';

/**
 * Hands fresh session data to the companion app that started this one to get them. The extras may name any app; only
 * the one that the platform names gets what the catalogue lets it have, and any other learns who is signed in.
 * Answers false when no app waits: the sign-in then ends as any other.
 */
export async function resolveExternalAppRequest(navigation: Navigation): Promise<boolean> {
  if (!navigation.getParam<boolean>('requestFromExtras', false)) return false;
  const extras = navigation.getParam<LaunchProperties>('intentExtras', {});
  try {
    const caller = await launch.callingPackage();
    if (!caller) return false;
    const isGenuine = caller === extras.requester_bundle_id;
    const app = isGenuine ? await getAppConfigByPackageName(caller) : undefined;
    if (!app) log.warn('An app that is no known companion app asked for session data');
    const reply = await getExtras(extras.renew_cookies, extras.renew_token, app);
    const names = Object.keys(reply).join(', ');
    log.info(`Request from external app for refreshing cookies/token. Resolving activity with intentExtras: ${names}`);
    await launch.resolveActivity(launch.RESULT_OK, reply);
    return true;
  } catch (error) {
    log.error(error);
    return false;
  }
}
