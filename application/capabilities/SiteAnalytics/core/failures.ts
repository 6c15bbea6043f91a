import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { isAskedToSignIn } from '../../../frame/requests/requestLogin';
import { unavailableText } from '../../../frame/requests/unavailableText';

/** Tells the user that a change has failed. The screen stays as it is, so that they can try again. */
export function sayItFailed(what = ''): void {
  if (!isAskedToSignIn()) vantorToast.showLongToast(`${what} ${unavailableText()}`.trim());
}

/** Tells the user that an order has failed, wherever they are by then: in silence it would count as made. */
export function sayOrderFailed([node = '', ...others]: readonly string[]): void {
  sayItFailed(t('SiteAnalytics.JobStatus.OrderNotConfirmed', { node: others.length > 0 ? `${node} …` : node }));
}

/** Tells the user that something could not be loaded, but only while they are on the screen that wanted it. */
export function sayLoadFailed(navigation: Navigation): void {
  if (navigation.isFocused()) sayItFailed();
}
