import { config } from '../../../base/config';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { NetScalerSession } from './NetScalerSession';
import { compareWithRecentCredentials } from './recentCredentials';
import { startMaintainingSession, stopMaintainingSession } from './watchdog';

/** The one way to the access gateway that stands before the platform. */
export const NetScalerServices = {
  constants: config.netScaler,
  watchdog: { startMaintainingSession, stopMaintainingSession },
  NetScalerSession,
  isAuthenticated,
  compareWithRecentCredentials,
};

export { isAuthenticated, isAuthenticatedResponse, VANTOR_API_HEADER } from '../../frame/requests/authenticated';
export { extractSAMLData } from '../../frame/requests/markup';
export { type AuthorizationResult, KalborAuthorizer, type RequestOutcome } from './KalborAuthorizer';
export { finishLogOffs } from './logOffs';
export { NetScalerSession } from './NetScalerSession';
export type { FormLoginResult } from './NetScalerSessionDev';
export { startMaintainingSession, stopMaintainingSession } from './watchdog';
