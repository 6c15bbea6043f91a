import type { RouteState } from '../../../base/navigation';

/**
 * Whether the sign-in screen was opened for somebody at work. What they were doing then waits below it. After a start
 * or a sign-out nothing does, whoever asks for a sign-in later.
 */
export const isAboveOpenWork = ({ params }: Pick<RouteState, 'params'>): boolean =>
  Boolean(params.shouldRouteGoBackAfterLoginSuccess || params.routeToAfterLoginSuccess) &&
  !params.fromLoadingScreen &&
  !params.afterLogout;
