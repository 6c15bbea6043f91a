export interface AuthorizationRequest {
  readonly issuer: string;
  readonly clientId: string;
  /** The address at which a phone's browser hands the user back to the app. A web page uses its own address. */
  readonly redirectUrl: string;
  readonly scopes: readonly string[];
  /** Makes the provider ask for the password, or for the user, even if it remembers them. */
  readonly prompt?: 'login' | 'select_account';
}

/** What the identity provider gave. All of it is secret. */
export interface AuthorizationState {
  readonly idToken: string;
  readonly accessToken: string;
  readonly refreshToken?: string;
  /** ISO 8601. */
  readonly accessTokenExpirationDate?: string;
  readonly scopes: readonly string[];
}

/** The text of the failure when a browser does not let the app open the provider's page. */
export const WINDOW_BLOCKED = 'The browser has blocked the window to sign in';

/**
 * Signs the user in at an OpenID Connect provider, in the system's browser. Rejects with "cancelled" in its message if
 * the user gives up, and with `NETWORK_REQUEST_FAILED` if the provider cannot be reached.
 */
export type Authorize = (request: AuthorizationRequest) => Promise<AuthorizationState>;
