import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { isOffline } from '../../../../base/utils/CallbackUtil';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { signInSettled } from '../../../frame/requests/requestLogin';
import { sayItFailed } from '../../../frame/requests/sayItFailed';
import { signedInUserId, speaksFor } from '../../../frame/session/signedInUser';

/**
 * Tells the user that an order has failed, wherever they are by then: in silence it would count as made. If they are
 * being asked to sign in, they read it once they are back, or have declined. Whoever signs in instead has ordered nothing.
 */
export async function sayOrderFailed([node = '', ...others]: readonly string[]): Promise<void> {
  const userId = signedInUserId();
  const reason = isOffline() ? t('Login.NetworkError') : '';
  await signInSettled();
  if (!speaksFor(userId)) return;
  const what = t('SiteAnalytics.JobStatus.OrderNotConfirmed', { node: others.length > 0 ? `${node} …` : node });
  vantorToast.showLongToast(`${reason} ${what}`.trim());
}

/** Tells the user that something could not be loaded, but only while they are on the screen that wanted it. */
export function sayLoadFailed(navigation: Navigation): void {
  if (navigation.isFocused()) sayItFailed();
}
