import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { isAskedToSignIn } from '../../../frame/requests/requestLogin';
import { unavailableText } from '../../../frame/requests/unavailableText';

/** What the user hears of a change that failed. The screen stays as it is, for another try. */
export function sayItFailed(what = ''): void {
  if (!isAskedToSignIn()) vantorToast.showLongToast(`${what} ${unavailableText()}`.trim());
}

/** The same of an order, wherever the user is by then: in silence it would count as made. */
export function sayOrderFailed([node = '', ...others]: readonly string[]): void {
  sayItFailed(t('SiteAnalytics.JobStatus.OrderNotConfirmed', { node: others.length > 0 ? `${node} …` : node }));
}

/** The same of something that only the screen wanted to show. Nobody waits for it elsewhere. */
export function sayLoadFailed(navigation: Navigation): void {
  if (navigation.isFocused()) sayItFailed();
}
