import type { RouteState } from '../../../base/navigation';

/**
 * Whether the sign-in screen was opened for somebody at work: what they were doing lies below it and waits for them.
 * After a start or a sign-out nothing does, whatever asks for a sign-in later.
 */
export const isAboveOpenWork = ({ params }: Pick<RouteState, 'params'>): boolean =>
  Boolean(params.shouldRouteGoBackAfterLoginSuccess || params.routeToAfterLoginSuccess) &&
  !params.fromLoadingScreen &&
  !params.afterLogout;
