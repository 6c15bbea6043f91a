import { getStore } from '../../../base/holders/storeHolder';
import { t } from '../../../base/texts';
import { vantorNotification } from '../notifications/vantorNotification';

/** The event of all notices that lead to the sign-in. */
export const LOGIN_OFFER = 'isConnected';

export const withdrawLoginOffer = () => vantorNotification.removeNotification({ eventId: LOGIN_OFFER });

let isOver = false;
let isOffered = false;

/** The notice that leads to the sign-in. Call it where nothing else would tell that the user works without the servers. */
export function showLoginOffer(title = t('Commons.ConfirmRequestLoginTitle')): void {
  isOffered = true;
  // Another one of this event says the same.
  withdrawLoginOffer();
  vantorNotification.showNotification({
    eventId: LOGIN_OFFER,
    data: { isConnected: true },
    title,
    message: t('InternetConnection.loginOnlineInfo'),
  });
}

/**
 * Tells that the session has ended, where no person waits for an answer: with a notice that leads to the sign-in, shown
 * once for each session. Whoever put it away is asked when they want something of the servers.
 */
export function offerLogin(): void {
  const session = getStore()?.getState().commonDataState;
  if (isOffered || !session || session.isOfflineMode || session.routeState.routeName === 'Login') return;
  showLoginOffer();
}

export const sessionIsOver = (): void => {
  isOver = true;
};
export const sessionIsBack = (): void => {
  isOver = false;
  isOffered = false;
};
/** Whether the last that was heard of the session is its end. */
export const isSessionOver = (): boolean => isOver;
