import { config } from '../../../base/config';
import type { Navigation } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { type AuthorizationState, WINDOW_BLOCKED } from '../../../device/signIn';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { doAfterLoginWithAzure } from '../afterSignIn';
import {
  authenticateWithAzure,
  copyCookies,
  exchangeIdTokenToCookies,
  isExchangeFailure,
  SESSION_COOKIE,
} from '../azure';
import { finishLogOffs } from '../gateway';
import { ErrorType, errorHandler, FMError, tellFailure } from '../login/errors';
import {
  setAuthenticationStarted,
  toggleReinitialize,
  toggleSendReport,
  toggleSpinner,
  withdrawPin,
} from '../login/formActions';
import { endLastSession } from '../whileSignedIn/endLastSession';

function authorizationError(error: Error): FMError {
  const message = String(error?.message ?? '');
  const typeOf = () => {
    if (message.toLowerCase().includes('cancelled')) return ErrorType.AzureAuthCancelled;
    return message === WINDOW_BLOCKED ? ErrorType.WindowBlocked : ErrorType.AzureAuthError;
  };
  return new FMError(typeOf(), message, { cause: error });
}

/** Opens the gateway session, which every later request to the platform needs. */
async function openGatewaySession(state: AuthorizationState): Promise<void> {
  // Wait for a sign-out that is still running: it would delete the new cookies.
  await finishLogOffs();
  const result = await exchangeIdTokenToCookies(state);
  if (!result || !Object.hasOwn(result, SESSION_COOKIE)) {
    const reason = (result && isExchangeFailure(result) && result.errorMessage) || 'Token Exchange Error';
    const isUnanswered = result && isExchangeFailure(result) ? result.isUnanswered : undefined;
    throw new FMError(ErrorType.AzureTokenExchangeError, reason, { isUnanswered });
  }
  const { VANTOR_URL, NETSCALER_URL } = config.netScaler;
  const { COOKIES_EXCHANGE_ENDPOINT } = config.AzureConfiguration;
  await copyCookies(COOKIES_EXCHANGE_ENDPOINT, [VANTOR_URL, NETSCALER_URL], [SESSION_COOKIE]);
}

/** Signs the user in at the identity provider. Then opens the first screen, or shows on the form what failed. */
export const loginWithAzure =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      dispatch(toggleSendReport(true));
      dispatch(toggleReinitialize(false));
      dispatch(withdrawPin());
      dispatch(toggleSpinner(true, t('Login.LoggingIn')));
      dispatch(setAuthenticationStarted(true));

      const state = await authenticateWithAzure();
      if (state.error) {
        const failure = authorizationError(state.error);
        // Nobody has signed in, so the session of the open work goes on.
        if (isAboveOpenWork(navigation.state)) tellFailure(failure, dispatch);
        else errorHandler(failure, dispatch);
        return;
      }
      // A different user may have signed in: stop sending the changes of the last one.
      endLastSession();
      await openGatewaySession(state);
      await doAfterLoginWithAzure(dispatch, getState, navigation);
    } catch (error) {
      errorHandler(error, dispatch);
    }
  };
