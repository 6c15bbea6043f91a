import { config } from '../../../base/config';
import { KalborAuthorizer } from './KalborAuthorizer';
import { type FormLoginResult, NetScalerSessionDev } from './NetScalerSessionDev';
import { keepCredentialsUntilRestart } from './recentCredentials';

/** The gateway session of this environment. It lives in the cookies, so each caller may make an object of its own. */
export class NetScalerSession extends NetScalerSessionDev {
  readonly NETSCALER_TYPE = config.netScaler.NETSCALER_TYPE;
  readonly DOMAIN_URL = config.netScaler.VANTOR_URL;
  readonly NETSCALER_URL = config.netScaler.NETSCALER_URL;
  readonly MAINTAI_URL = config.netScaler.MAINTAIN_SESSION_PING_ENDPOINT;
  readonly DevNetScaler = new NetScalerSessionDev();
  readonly AccNetScaler = new KalborAuthorizer(this.DOMAIN_URL, this.NETSCALER_URL, this.MAINTAI_URL);

  override doAuthentication(
    login = '',
    password = '',
    passwd1 = '',
    origin = '',
    retry = true,
  ): Promise<FormLoginResult> {
    keepCredentialsUntilRestart({ login, password, origin });
    return this.choose(
      () => this.DevNetScaler.doAuthentication(login, password, passwd1, origin, retry),
      () => this.AccNetScaler.authorize(login, password, passwd1, origin || undefined),
    );
  }

  override checkIsAuthenticated(flag?: boolean) {
    return this.choose(
      () => this.DevNetScaler.checkIsAuthenticated(flag),
      () => this.AccNetScaler.isAuthenticated(),
    );
  }

  override doLogoff(): Promise<unknown> {
    return this.choose<unknown>(
      () => this.DevNetScaler.doLogoff(),
      () => this.AccNetScaler.logout(),
    );
  }

  private choose<Result>(atTestGateway: () => Promise<Result>, atProduction: () => Promise<Result>): Promise<Result> {
    const { NETSCALER_TYPE, NET_SCALER_TYPES } = config.netScaler;
    if (NETSCALER_TYPE === NET_SCALER_TYPES.DEBUG_NETSCALER) return atTestGateway();
    if (NETSCALER_TYPE === NET_SCALER_TYPES.PROD_NETSCALER) return atProduction();
    throw new Error(`Unkown type of NETSCALER_TYPE in configuration: "${NETSCALER_TYPE}"`);
  }
}
