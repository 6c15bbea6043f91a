import { useEffect, useRef } from 'react';
import { useAppSelector } from '../../../base/hooks';

/**
 * Calls `load` when a user who was without network or session has both again: now it can succeed. After a loss of the
 * network the gateway has been asked by then, so nobody has to sign in for it.
 */
export function useNewSession(load?: () => unknown): void {
  const session = useAppSelector(({ commonDataState: { loggedUser, routeState, isLoggedOnline, isOfflineMode } }) => {
    // Whoever is at the sign-in may come back without a new session.
    if (routeState.routeName === 'Login') return undefined;
    return isLoggedOnline && !isOfflineMode ? loggedUser.identityToken : '';
  });
  const last = useRef(session);
  useEffect(() => {
    if (session === undefined || session === last.current) return;
    last.current = session;
    if (session) load?.();
  }, [session, load]);
}
