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
  UnknownError: 10000,
} as const;
export type ErrorTypeCode = (typeof ErrorType)[keyof typeof ErrorType];

interface FailureOptions extends ErrorOptions {
  /** Nobody has refused the user: a service gave no answer, or is out of order. */
  readonly isUnanswered?: boolean;
}

/** Why a sign-in failed. The message is for the log; the user reads the text of the type. */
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

/** The phone belongs to somebody else, as far as the app can tell: setting it up anew is the way out. */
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
  [ErrorType.AzureTokenExchangeError]: inList('Login.TokenExchangeError'),
  [ErrorType.AzureAuthCancelled]: () =>
    vantorToast.showCustomToast({ text: t('Login.AzureAuthCancelled'), duration: 3000, withButton: false }),
  [ErrorType.OfflineLoginError]: UNKNOWN,
  [ErrorType.UIError]: UNKNOWN,
  [ErrorType.AutomaticLoginError]: UNKNOWN,
  [ErrorType.UnknownError]: UNKNOWN,
};

/** Tells the user; answers whether there is a message for this very type. */
export function handleError(error: unknown, dispatch: AppDispatch): boolean {
  const show = shown[validateErrorType(error).errorType];
  (show ?? UNKNOWN)(dispatch);
  return show !== undefined;
}

/** Ends a failed online sign-in on the screen: the user sees why, and which ways are left. */
export function tellFailure(error: unknown, dispatch: AppDispatch): void {
  // In this order: a running sign-in keeps the spinner.
  dispatch(setAuthenticationStarted(false));
  dispatch(toggleSpinner(false));
  const { errorType, message, isUnanswered } = validateErrorType(error);
  // A service is not to blame for the answer that a lost network kept from arriving.
  const isNetwork = message.includes(NETWORK_REQUEST_FAILED) || (isUnanswered && isOffline());
  handleError(isNetwork ? new FMError(ErrorType.NetworkError, message) : error, dispatch);
  if (isUnanswered) void dispatch(offerPin());
  if (errorType === ErrorType.AzureAuthCancelled) log.warn(error);
  else log.error(error);
}

/** The same, and nothing of the session is left. */
export function errorHandler(error: unknown, dispatch: AppDispatch): void {
  tellFailure(error, dispatch);
  dispatch(commonDataStateActions.setUserLoggedOnline(false));
  // They may be another user's than the one whom the app still holds.
  dispatch(commonDataStateTypes.SET_AUTH_TOKEN({ identityToken: '', identityRefreshToken: '' }));
  logoutRequestAction().catch((failure) => log.error(failure));
}
