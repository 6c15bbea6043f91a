import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { type CookieTable, cookies } from '../../../device/cookies';
import { httpFetch } from '../../../device/http';
import { getExternalMobileApps } from '../../companionApps/catalogue/AppsConfigRepository';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { buildQueryString } from '../../frame/requests/httpTexts';
import { errorTexts, extractSAMLData, parseXml, textAt, type XmlNode } from '../../frame/requests/markup';
import { cookieHeader } from './cookieHeader';
import { finishLogOffs, logOff } from './logOffs';
import { UrlValidator } from './UrlValidator';

const logger = new Logger('KalborAuthorizer');

interface Failure {
  readonly isError: true;
  readonly errorMessage: string;
}

/** An answer of any status is a success here; only a request without answer has failed. */
export type RequestOutcome = Failure | { readonly isError: false; readonly data: string };

export interface GatewayRequest {
  readonly url: string;
  readonly method?: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string;
  readonly signal?: AbortSignal;
}

export interface AuthorizationResult {
  /** The gateway's answer to the credentials. */
  readonly xml: string;
  readonly errors: readonly string[];
  readonly credentialsInvalid: boolean;
  readonly securityCodeInvalid: boolean;
  readonly netScalerError: boolean;
}

type Flag = 'credentialsInvalid' | 'securityCodeInvalid' | 'netScalerError';

interface CredentialsAnswer {
  readonly authenticationData: XmlNode;
  readonly authenticationXml: string;
  readonly errors: readonly string[];
}

const START: AuthorizationResult = {
  xml: '',
  errors: [],
  credentialsInvalid: false,
  securityCodeInvalid: false,
  netScalerError: false,
};

const FORM = { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' };
const BUTTON = 'Log On';

const failure = (errorMessage: string): Failure => ({ isError: true, errorMessage });
const isEmpty = (table: CookieTable) => Object.keys(table).length === 0;
const namesOf = (record: object) => Object.keys(record).join(', ');

/** The client of the production gateway. The gateway tells the platform by SAML who the user is. */
export class KalborAuthorizer {
  constructor(
    readonly COOKIE_DOMAIN: string,
    readonly NETSCALER_URL: string,
    readonly MAINTAIN_URL?: string,
    readonly COOKIES_NAMES: readonly string[] = ['NSC_TASS'],
  ) {}

  /**
   * Signs in as a browser would: from the platform to the gateway and back. Most failures are a result with one flag
   * set; it rejects when the gateway gives no cookie, or does not answer the credentials.
   */
  async authorize(login = '', passwd = '', passwd1 = '', domain = 'External'): Promise<AuthorizationResult> {
    let xml = '';
    const failed = (flag: Flag, line: string): AuthorizationResult => {
      logger.error(line);
      return { ...START, xml, [flag]: true, errors: [t('Login.UnknownError')] };
    };

    await finishLogOffs();
    await this._clearCookies();
    const request = await this._getSAMLRequest();
    if (request.isError) return failed('netScalerError', `Get SAML data error, ${JSON.stringify(request)}`);

    const table = await this._getCookies(request.SAMLRequest, request.RelayState, this.COOKIE_DOMAIN);
    if (!this.COOKIES_NAMES.every((name) => Object.hasOwn(table, name))) {
      return failed('netScalerError', `Get Initial Cookie error, no cookie was returned, ${namesOf(table)}`);
    }
    const requirements = await this._getAuthenticationRequirements();
    if (requirements.isError) {
      return failed('netScalerError', `Authentication Requirements request error, ${JSON.stringify(requirements)}`);
    }

    const answer = await this._passCredentials({ login, passwd, passwd1, domain }, table);
    if (answer.errors.length) {
      const line = `Credentials request error (not valid credentials provided), ${JSON.stringify(answer.errors)}`;
      return failed('credentialsInvalid', line);
    }
    const redirect = textAt(answer.authenticationData, 'AuthenticateResponse', 'RedirectURL');
    if (!redirect || !new UrlValidator(redirect).isValidated()) {
      const result = textAt(answer.authenticationData, 'AuthenticateResponse', 'Result');
      return failed('securityCodeInvalid', `SecurityCode request error (not valid RedirectURL returned), ${result}`);
    }
    xml = answer.authenticationXml;

    const assertion = await this._applyRedirectUrl(redirect, table);
    if (assertion.isError) return failed('netScalerError', `Apply RedirectURL error, ${JSON.stringify(assertion)}`);
    const outcome = await this._samlAuth(assertion.SAMLResponse, assertion.RelayState);
    if (outcome.isError) return failed('netScalerError', `SamlAuth error: ${JSON.stringify(outcome)}`);
    if (isEmpty(await cookies.get(this.COOKIE_DOMAIN))) {
      const result = failed('netScalerError', 'Domain cookies not set, unable to authorize.');
      // The page may hold the assertion again, so only the names of its fields are logged.
      const fields = this._extractSamlDataFromHtml(outcome.data, ['SAMLRequest', 'SAMLResponse', 'RelayState']);
      logger.error(`SamlAuth data: ${JSON.stringify({ length: outcome.data.length, fields: namesOf(fields) })}`);
      return result;
    }
    return { ...START, xml };
  }

  /** Ends the sessions at the platform and all gateways, also of companion apps. False when the platform is silent. */
  logout(): Promise<boolean> {
    return logOff(async (signal) => {
      const outcome = await this.terminateSession(this.COOKIE_DOMAIN, signal);
      await this.terminateSession(this.NETSCALER_URL, signal);
      const apps = await getExternalMobileApps().catch(() => []);
      const others = apps.flatMap(({ customConfig }) => customConfig?.customNetscaler || []);
      await Promise.all(others.map((url) => this.terminateSession(url, signal)));
      await this._logCurrentCookies();
      return !outcome?.isError;
    });
  }

  /** Answers nothing when the address has no cookies, and so no session. */
  async terminateSession(url: string, signal?: AbortSignal): Promise<RequestOutcome | undefined> {
    const table = await cookies.get(url);
    if (cookies.isReadable && isEmpty(table)) return undefined;
    const outcome = await this._request({
      url: `${url}/cgi/tmlogout`,
      headers: {
        cookie: `NSC_TMAA=${table.NSC_TMAA?.value ?? ''}; NSC_TMAS=${table.NSC_TMAS?.value ?? ''}`,
        'cache-control': 'no-cache',
      },
      signal,
    });
    if (!signal?.aborted) await this._clearCookieSafe();
    return outcome;
  }

  async isAuthenticated(): Promise<{ readonly isAuthenticated: boolean }> {
    return { isAuthenticated: await isAuthenticated().catch(() => false) };
  }

  /** Never rejects. */
  async _request({ url, method = 'GET', ...more }: GatewayRequest): Promise<RequestOutcome> {
    try {
      const answer = await httpFetch(url, { method, credentials: 'include', ...more });
      return { isError: false, data: await answer.text() };
    } catch (error) {
      const errorMessage = JSON.stringify((error as Error).message);
      logger.error(`Unable to make request to '${url}', error: '${errorMessage}'.`);
      return failure(errorMessage);
    }
  }

  /** Sends the gateway's assertion to the platform, which then opens the session. */
  async _samlAuth(SAMLResponse: string, RelayState: string, domain = this.COOKIE_DOMAIN): Promise<RequestOutcome> {
    const body = buildQueryString({ SAMLResponse, RelayState });
    const outcome = await this._request({ url: `${domain}/cgi/samlauth`, method: 'POST', headers: FORM, body });
    if (outcome.isError) return failure('Error occurred during SAML_Auth request.');
    await this._logCurrentCookies('Cookies after samlAuth request');
    return outcome;
  }

  _extractSamlDataFromHtml<Name extends string>(html: string, names: readonly Name[]) {
    return extractSAMLData(html, names);
  }

  /** Some gateways ask for the one-time code in a form of its own. This answers it. */
  _passSecurityCode(passwd: string, table: CookieTable): Promise<CredentialsAnswer> {
    return this._doAuthentication({ passwd, saveCredentials: 'false', loginBtn: BUTTON, StateContext: '' }, table);
  }

  private _passCredentials(fields: Readonly<Record<string, string>>, table: CookieTable): Promise<CredentialsAnswer> {
    const { domain = '', ...credentials } = fields;
    return this._doAuthentication({ ...credentials, loginBtn: BUTTON, domain, StateContext: '' }, table);
  }

  private async _doAuthentication(
    fields: Readonly<Record<string, string>>,
    table: CookieTable,
  ): Promise<CredentialsAnswer> {
    const outcome = await this._request({
      url: `${this.NETSCALER_URL}/nf/auth/doAuthentication.do`,
      method: 'POST',
      headers: { Cookie: cookieHeader(this.COOKIES_NAMES, table), ...FORM },
      body: buildQueryString(fields),
    });
    if (outcome.isError) throw new Error(outcome.errorMessage);
    const authenticationData = await parseXml(outcome.data);
    return { authenticationData, authenticationXml: outcome.data, errors: errorTexts(authenticationData) };
  }

  private async _getSAMLRequest() {
    const outcome = await this._request({ url: this.COOKIE_DOMAIN });
    if (outcome.isError) return failure('Error occurred during requesting SAML data.');
    const { SAMLRequest, RelayState } = this._extractSamlDataFromHtml(outcome.data, ['SAMLRequest', 'RelayState']);
    if (!SAMLRequest || !RelayState)
      return failure('Unable to parse SAMLRequest and RelayState from NetScaler response.');
    await this._logCurrentCookies('Cookies after GetSamlRequest request');
    return { isError: false, SAMLRequest, RelayState } as const;
  }

  private async _getCookies(SAMLRequest: string, RelayState: string, Referer: string): Promise<CookieTable> {
    const outcome = await this._request({
      url: `${this.NETSCALER_URL}/saml/login`,
      method: 'POST',
      headers: { ...FORM, Referer },
      body: buildQueryString({ SAMLRequest, RelayState }),
    });
    const domain = `domain '${this.NETSCALER_URL}'`;
    if (outcome.isError) throw new Error(`Unable to obtain cookie for ${domain}, error: '${outcome.errorMessage}'`);
    const table = await cookies.get(this.NETSCALER_URL);
    if (isEmpty(table))
      throw new Error(`Request for cookie for ${domain} was passed successfully, but cookie was not returned!`);
    await this._logCurrentCookies('Cookies after GetCookie request');
    return table;
  }

  private async _getAuthenticationRequirements(): Promise<RequestOutcome> {
    const outcome = await this._request({ url: `${this.NETSCALER_URL}/nf/auth/getAuthenticationRequirements.do` });
    await this._logCurrentCookies('Cookies after GetAuthenticationRequirements request');
    return outcome;
  }

  private async _applyRedirectUrl(url: string, table: CookieTable) {
    const outcome = await this._request({ url, headers: { Cookie: cookieHeader(this.COOKIES_NAMES, table) } });
    if (outcome.isError) return failure('Error occurred during requesting redirect url.');
    const { SAMLResponse, RelayState } = this._extractSamlDataFromHtml(outcome.data, ['SAMLResponse', 'RelayState']);
    if (!SAMLResponse || !RelayState) {
      return {
        ...failure(
          'Unable to parse SAMLResponse and RelayState from NetScaler response during requesting redirect url.',
        ),
        found: namesOf({ ...(SAMLResponse && { SAMLResponse }), ...(RelayState && { RelayState }) }),
      };
    }
    await this._logCurrentCookies('Cookies after applyRedirectUrl apply');
    return { isError: false, SAMLResponse, RelayState } as const;
  }

  private async _clearCookies(): Promise<void> {
    await this._clearCookieSafe();
    await this._logCurrentCookies('Cookies after cleaning');
  }

  private async _clearCookieSafe(): Promise<void> {
    await cookies.clearAll().catch(() => undefined);
  }

  private async _logCurrentCookies(title = ''): Promise<void> {
    const domain = await cookies.get(this.COOKIE_DOMAIN);
    const gateway = await cookies.get(this.NETSCALER_URL);
    logger.debug(`${title}, Domain: ${namesOf(domain)}, NetScaler: ${namesOf(gateway)}`);
  }
}
