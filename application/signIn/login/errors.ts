import type { AppDispatch } from '../../../base/store';
import { t } from '../../../base/texts';
import { isOffline } from '../../../base/utils/CallbackUtil';
import { vantorToast } from '../../../base/utils/vantorToast';
import { NETWORK_REQUEST_FAILED } from '../../../device/http';
import { commonDataStateActions, commonDataStateTypes } from '../../frame/session';
import { logoutRequestAction } from '../signOut';
import { log, offerPin, setAuthenticationStarted, showError, toggleSpinner } from './formActions';
import { loginTypes } from './slice';

export const ErrorType = {
  NoError: 0,
  DatabaseDecryptionError: 1,
  IdentityTokenError: 2,
  DeviceNotRegistered: 3,
  OnlineServiceConnection: 4,
  OneTimeTokenError: 5,
  NetworkError: 6,
  AzureAuthError: 7,
  AzureTokenExchangeError: 8,
  AzureAuthCancelled: 9,
  OfflineLoginError: 10,
  UIError: 11,
  AutomaticLoginError: 12,
  WindowBlocked: 13,
  UnknownError: 10000,
} as const;
export type ErrorTypeCode = (typeof ErrorType)[keyof typeof ErrorType];

interface FailureOptions extends ErrorOptions {
  /** True when a service did not answer or is out of order. Then nobody has refused the user. */
  readonly isUnanswered?: boolean;
}

/** Why a sign-in failed. The message goes into the log; the user reads a text that depends on the type. */
export class FMError extends Error {
  override readonly name = 'FMError';
  readonly isUnanswered: boolean;

  constructor(
    readonly errorType: ErrorTypeCode,
    message?: string,
    options?: FailureOptions,
  ) {
    super(message, options);
    this.isUnanswered = options?.isUnanswered ?? this.message.includes(NETWORK_REQUEST_FAILED);
  }

  getErrorType(): ErrorTypeCode {
    return this.errorType;
  }

  getMessage(): string {
    return this.message;
  }
}

export function validateErrorType(error: unknown): FMError {
  if (error instanceof FMError) return error;
  return new FMError(ErrorType.UnknownError, error instanceof Error ? error.message : undefined);
}

type Show = (dispatch: AppDispatch) => void;

const inList =
  (key: string): Show =>
  (dispatch) => {
    dispatch(showError(t(key)));
  };

/** As far as the app can tell, the phone belongs to somebody else. So it offers to set the phone up anew. */
const withReinitialization =
  (key: string): Show =>
  (dispatch) => {
    dispatch(loginTypes.INCORRECT_USER({ errorMsg: t(key) }));
  };

const UNKNOWN = inList('Login.UnknownError');

const shown: Readonly<Record<number, Show>> = {
  [ErrorType.DatabaseDecryptionError]: withReinitialization('Login.IncorrectUser'),
  [ErrorType.IdentityTokenError]: inList('Login.IdentityTokenError'),
  [ErrorType.DeviceNotRegistered]: withReinitialization('Login.DeviceNotRegistered'),
  [ErrorType.OnlineServiceConnection]: inList('Login.OnlineServiceConnectionError'),
  [ErrorType.OneTimeTokenError]: inList('Login.OneTimeTokenError'),
  [ErrorType.NetworkError]: inList('Login.NetworkError'),
  [ErrorType.AzureAuthError]: inList('Login.AzureAuthError'),
  [ErrorType.WindowBlocked]: inList('Login.WindowBlocked'),
  [ErrorType.AzureTokenExchangeError]: inList('Login.TokenExchangeError'),
  [ErrorType.AzureAuthCancelled]: () =>
    vantorToast.showCustomToast({ text: t('Login.AzureAuthCancelled'), duration: 3000, withButton: false }),
  [ErrorType.OfflineLoginError]: UNKNOWN,
  [ErrorType.UIError]: UNKNOWN,
  [ErrorType.AutomaticLoginError]: UNKNOWN,
  [ErrorType.UnknownError]: UNKNOWN,
};

/** Shows the error to the user. Answers whether there is a text for its type. */
export function handleError(error: unknown, dispatch: AppDispatch): boolean {
  const show = shown[validateErrorType(error).errorType];
  (show ?? UNKNOWN)(dispatch);
  return show !== undefined;
}

/** Ends a failed online sign-in: the user reads why it failed and what they can do now. */
export function tellFailure(error: unknown, dispatch: AppDispatch): void {
  // Keep this order: the spinner cannot be hidden while a sign-in runs.
  dispatch(setAuthenticationStarted(false));
  dispatch(toggleSpinner(false));
  const { errorType, message, isUnanswered } = validateErrorType(error);
  // When the network is lost no answer can arrive, so do not blame the service.
  const isNetwork = message.includes(NETWORK_REQUEST_FAILED) || (isUnanswered && isOffline());
  handleError(isNetwork ? new FMError(ErrorType.NetworkError, message) : error, dispatch);
  if (isUnanswered) void dispatch(offerPin());
  if (errorType === ErrorType.AzureAuthCancelled) log.warn(error);
  else log.error(error);
}

/** Does the same, and also ends the session. */
export function errorHandler(error: unknown, dispatch: AppDispatch): void {
  tellFailure(error, dispatch);
  dispatch(commonDataStateActions.setUserLoggedOnline(false));
  // These tokens may belong to another user than the one whom the app still knows.
  dispatch(commonDataStateTypes.SET_AUTH_TOKEN({ identityToken: '', identityRefreshToken: '' }));
  logoutRequestAction().catch((failure) => log.error(failure));
}
