import { vantorToast } from '../../../base/utils/vantorToast';
import { signedInUserId } from '../session/signedInUser';
import { isAskedToSignIn } from './requestLogin';
import { unavailableText } from './unavailableText';

/**
 * Tells the user that what they wanted has failed. The screen stays as it is, so that they can try again. They read the
 * advice unless the network or the session is missing. Whoever has signed out meanwhile reads nothing.
 */
export function sayItFailed(what = '', advice?: string): void {
  if (signedInUserId() && !isAskedToSignIn()) vantorToast.showLongToast(`${what} ${unavailableText(advice)}`.trim());
}
