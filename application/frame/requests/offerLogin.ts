import { getStore } from '../../../base/holders/storeHolder';
import { t } from '../../../base/texts';
import { vantorNotification } from '../notifications/vantorNotification';

/** The event of all notices that lead to the sign-in. */
export const LOGIN_OFFER = 'isConnected';

export const withdrawLoginOffer = () => vantorNotification.removeNotification({ eventId: LOGIN_OFFER });

let isOver = false;
let isOffered = false;
let goOn: (() => void) | undefined;

/**
 * The notice that leads to the sign-in. Show it if nothing else tells that the user works without the servers. Answers
 * how to take it back.
 */
export function showLoginOffer(title = t('Commons.ConfirmRequestLoginTitle')): () => void {
  isOffered = true;
  // An earlier notice of this event says the same.
  withdrawLoginOffer();
  return vantorNotification.showNotification({
    eventId: LOGIN_OFFER,
    data: { isConnected: true },
    title,
    message: t('InternetConnection.loginOnlineInfo'),
  });
}

function isAtWorkOnline(): boolean {
  const session = getStore()?.getState().commonDataState;
  return session !== undefined && !session.isOfflineMode && session.routeState.routeName !== 'Login';
}

/**
 * Tells of the end of the session where no user waits for an answer, by a notice that leads to the sign-in. It comes
 * once for each session. Whoever puts it away is asked again when they want something of the servers. Answers how to
 * take it back, if it has come.
 */
export const offerLogin = (): (() => void) | undefined =>
  isOffered || !isAtWorkOnline() ? undefined : showLoginOffer();

/**
 * Whoever takes the session for over may be wrong. The callback runs when the platform answers a user at work all the
 * same, unless a call without one has come first.
 */
export const ifSessionGoesOn = (callback?: () => void): void => {
  goOn = callback;
};

export const sessionIsOver = (): void => {
  isOver = true;
};
export const sessionIsBack = (): void => {
  isOver = false;
  isOffered = false;
  if (isAtWorkOnline()) goOn?.();
};
/** Whether the session had ended when the app last heard of it. */
export const isSessionOver = (): boolean => isOver;
