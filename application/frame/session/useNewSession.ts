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
  const tried = useRef(session);
  const before = useRef(session);
  useEffect(() => {
    // Without a break in between, the same session has got a new token. What has failed with the old one fails again.
    const isRenewed = before.current && session;
    before.current = session;
    if (session === undefined || session === tried.current) return;
    tried.current = session;
    if (session && !isRenewed) load?.();
  }, [session, load]);
}
