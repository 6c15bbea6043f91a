export interface GatewayCredentials {
  readonly login: string;
  readonly password: string;
  /** The role or domain. */
  readonly origin: string;
}

/** In memory only: never stored, never logged. */
let kept: Partial<GatewayCredentials> = {};

export const keepCredentialsUntilRestart = ({ login, password, origin }: GatewayCredentials): void => {
  kept = { login, password, origin };
};

export const compareWithRecentCredentials = ({ login, password, origin }: GatewayCredentials): boolean =>
  kept.login === login && kept.password === password && kept.origin === origin;

export const getLastCredentials = (): Partial<GatewayCredentials> => ({ ...kept });
