import type { LaunchProperties, Navigation } from '../../../base/navigation';
import { launch } from '../../../device/launch';
import { getAppConfigByPackageName } from '../../companionApps/catalogue';
import { getExtras } from '../../companionApps/launcher';
import { log } from '../login/formActions';

/** The extras may name any app. Only the one that the platform names gets the answer, and so must be known. */
async function findRequester({ requester_bundle_id: claimed }: LaunchProperties) {
  const isGenuine = Boolean(claimed) && (await launch.callingPackage()) === claimed;
  return claimed && isGenuine ? getAppConfigByPackageName(claimed) : undefined;
}

/**
 * Hands fresh session data to the companion app that started this one to get them.
 * Answers false when there is no such app: the sign-in then ends as any other.
 */
export async function resolveExternalAppRequest(navigation: Navigation): Promise<boolean> {
  if (!navigation.getParam<boolean>('requestFromExtras', false)) return false;
  const extras = navigation.getParam<LaunchProperties>('intentExtras', {});
  try {
    const app = await findRequester(extras);
    if (!app) {
      log.warn('An app that is no known companion app asked for session data. It gets none.');
      return false;
    }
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
