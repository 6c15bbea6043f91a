import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { t } from '../../../base/texts';
import { vantorNotification } from '../notifications/vantorNotification';

/** The event of all notices that lead to the sign-in. */
export const LOGIN_OFFER = 'isConnected';

export const withdrawLoginOffer = () => vantorNotification.removeNotification({ eventId: LOGIN_OFFER });

let isOver = false;
let isOffered = false;
let goOn: (() => void) | undefined;

/** The notice that leads to the sign-in. Show it if nothing else tells that the user works without the servers. */
export function showLoginOffer(title = t('Commons.ConfirmRequestLoginTitle')): void {
  isOffered = true;
  // An earlier notice of this event says the same.
  withdrawLoginOffer();
  vantorNotification.showNotification({
    eventId: LOGIN_OFFER,
    data: { isConnected: true },
    title,
    message: t('InternetConnection.loginOnlineInfo'),
  });
}

function userAtWorkOnline(): LoggedUser | undefined {
  const session = getStore()?.getState().commonDataState;
  const isAtWork = session && !session.isOfflineMode && session.routeState.routeName !== 'Login';
  return isAtWork ? session.loggedUser : undefined;
}

/**
 * Tells of the end of the session where no user waits for an answer, by a notice that leads to the sign-in. It comes
 * once for each session. Whoever puts it away is asked again when they want something of the servers.
 */
export function offerLogin(): void {
  if (!isOffered && userAtWorkOnline()) showLoginOffer();
}

/**
 * A session that looks over may be alive: while the servers are being mended, a page stands in place of their answers. So
 * this runs the callback when the platform answers the user at work all the same. Calling it without one forgets that.
 */
export const ifSessionGoesOn = (callback?: () => void): void => {
  goOn = callback;
};

export const sessionIsOver = (): void => {
  isOver = true;
};
export const sessionIsBack = (): void => {
  isOver = false;
  // A user who came in by PIN meanwhile has no session, even if an earlier call is answered now.
  if (userAtWorkOnline()?.identityToken) {
    if (isOffered) withdrawLoginOffer();
    goOn?.();
  }
  isOffered = false;
};
/** Whether the session had ended when the app last heard of it. */
export const isSessionOver = (): boolean => isOver;
