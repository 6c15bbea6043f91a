import { vantorToast } from '../../../base/utils/vantorToast';
import { isAskedToSignIn } from './requestLogin';
import { unavailableText } from './unavailableText';

/** Tells the user that what they wanted has failed. The screen stays as it is, so that they can try again. */
export function sayItFailed(what = ''): void {
  if (!isAskedToSignIn()) vantorToast.showLongToast(`${what} ${unavailableText()}`.trim());
}
