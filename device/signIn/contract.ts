export interface AuthorizationRequest {
  readonly issuer: string;
  readonly clientId: string;
  /** Where a phone's browser hands the user back to the app. A web page comes back to its own address instead. */
  readonly redirectUrl: string;
  readonly scopes: readonly string[];
  /** Has the provider ask for the password, or which user it is, also where it remembers one. */
  readonly prompt?: 'login' | 'select_account';
}

/** What the identity provider gave: secrets, all of them. */
export interface AuthorizationState {
  readonly idToken: string;
  readonly accessToken: string;
  readonly refreshToken?: string;
  /** ISO 8601. */
  readonly accessTokenExpirationDate?: string;
  readonly scopes: readonly string[];
}

/**
 * Signs the user in at an OpenID Connect provider, in the system's browser.
 * Rejects with "cancelled" in its message when the user gives up, and with `NETWORK_REQUEST_FAILED` when the provider
 * cannot be reached.
 */
export type Authorize = (request: AuthorizationRequest) => Promise<AuthorizationState>;
