import { useEffect, useRef } from 'react';
import { useAppSelector } from '../../../base/hooks';

/** Calls `load` when a user who worked without a session has signed in and is back: now it can succeed. */
export function useNewSession(load?: () => unknown): void {
  const token = useAppSelector(({ commonDataState: { loggedUser, routeState } }) =>
    routeState.routeName === 'Login' ? '' : loggedUser.identityToken,
  );
  const last = useRef(token);
  useEffect(() => {
    if (!token || token === last.current) return;
    last.current = token;
    load?.();
  }, [token, load]);
}
