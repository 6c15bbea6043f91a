import type { Navigation } from '../../../../base/navigation';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { isAskedToSignIn } from '../../../frame/requests/requestLogin';
import { unavailableText } from '../../../frame/requests/unavailableText';

function sayItFailed(): void {
  if (!isAskedToSignIn()) vantorToast.showLongToast(unavailableText());
}

/** What the user hears of an order that failed, wherever they are by then: in silence it would count as ordered. */
export const sayOrderFailed = sayItFailed;

/** The same of something that only the screen wanted to show. Nobody waits for it elsewhere. */
export function sayLoadFailed(navigation: Navigation): void {
  if (navigation.isFocused()) sayItFailed();
}
