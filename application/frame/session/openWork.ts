import { paramsOf, type RouteState } from '../../../base/navigation';

/**
 * Whether the sign-in screen was opened for somebody at work. What they were doing then waits below it. After a start
 * or a sign-out nothing does, whoever asks for a sign-in later.
 */
export function isAboveOpenWork(state: Pick<RouteState, 'params'>): boolean {
  const given = paramsOf<'Login'>({ state });
  const isAtWork = given.shouldRouteGoBackAfterLoginSuccess || given.routeToAfterLoginSuccess;
  return Boolean(isAtWork) && !given.fromLoadingScreen && !given.afterLogout;
}
