import { vantorToast } from '../../../../base/utils/vantorToast';
import { isAskedToSignIn } from '../../../frame/requests/requestLogin';
import { unavailableText } from '../../../frame/requests/unavailableText';

/** What the user hears of an order or a way on that failed. The screen stays as it is, for another try. */
export function sayItFailed(): void {
  if (!isAskedToSignIn()) vantorToast.showLongToast(unavailableText());
}
