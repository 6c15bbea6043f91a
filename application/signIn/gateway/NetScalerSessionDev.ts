import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type CookieTable, cookies } from '../../../device/cookies';
import { httpFetch } from '../../../device/http';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { buildQueryString } from '../../frame/requests/httpTexts';
import { errorTexts, parseXml, textAt, type XmlNode } from '../../frame/requests/markup';
import { cookieHeader } from './cookieHeader';
import { logOff } from './logOffs';
import { UrlValidator } from './UrlValidator';

export interface FormLoginResult {
  /** What the gateway complained about. The sign-in may have succeeded all the same: the session tells. */
  readonly errors: readonly string[];
  /** The gateway's answer. */
  readonly xml: string;
}

const FORM = { 'Content-Type': 'application/x-www-form-urlencoded' };
const BUTTON = 'Log On';

/** The session at a test gateway, which asks for the credentials in a form of its own. */
export class NetScalerSessionDev {
  protected readonly logger: Logger;

  constructor(
    readonly LOG_PREFIX = 'NetScalerSessionDev',
    readonly COOKIES_NAMES: readonly string[] = ['NSC_TMAS', 'NSC_TMAA', 'NSC_TASS', 'NSC_TMAC'],
  ) {
    this.logger = new Logger(LOG_PREFIX);
  }

  async checkIsAuthenticated(_flag?: boolean): Promise<{ readonly isAuthenticated: boolean }> {
    const answer = { isAuthenticated: false };
    try {
      answer.isAuthenticated = await isAuthenticated();
    } catch (error) {
      this.logger.debug(error);
    }
    this.logger.info(`Authenticated: ${answer.isAuthenticated}`);
    return answer;
  }

  /** Signs out, and deletes the cookies also when the gateway cannot be reached. */
  doLogoff(): Promise<unknown> {
    return logOff(async (signal) => {
      if ((await this.checkIsAuthenticated()).isAuthenticated && !signal.aborted) {
        this.logger.info('Do logoff.');
        await httpFetch(`${config.netScaler.NETSCALER_URL}/nf/auth/doLogoff.do`, { method: 'POST', signal }).catch(
          (error) => this.logger.warn(`doLogoff error: ${Logger.formatErrorLog(error)}`),
        );
      }
      if (signal.aborted) return;
      this.logger.debug('Clearing cookies for NET_SCALER');
      await cookies.clearAll().catch((error) => this.logger.warn(`doLogoff error: ${Logger.formatErrorLog(error)}`));
    });
  }

  async doAuthentication(login = '', passwd = '', passwd1 = '', domain = '', retry = true): Promise<FormLoginResult> {
    const form = buildQueryString({ login, passwd, passwd1, loginBtn: BUTTON, domain, StateContext: '' });
    await this.doLogoff();
    const result = await this._processLoginResponse(await this._doLogin(login, form), passwd1);
    if ((await this.checkIsAuthenticated()).isAuthenticated) return result;
    if (!retry) throw new Error(`Unable to authenticate with Netscaler: ${login}`);
    this.logger.warn('Netscaler authentication failed. Retrying');
    return this.doAuthentication(login, passwd, passwd1, domain, false);
  }

  _getErrors(answer: XmlNode): string[] {
    return errorTexts(answer);
  }

  _createCookieString(table: CookieTable): string {
    return cookieHeader(this.COOKIES_NAMES, table);
  }

  private _doLogin(login: string, form: string): Promise<Response> {
    this.logger.info(`Do authentication ${login}.`);
    return this.postForm(form);
  }

  private async _processLoginResponse(answer: Response, code: string): Promise<FormLoginResult> {
    const table = await cookies.get(config.netScaler.NETSCALER_URL);
    this.logger.debug(`Cookies from netscaler: ${Object.keys(table).join(', ')}`);
    const xml = await answer.text();
    const tree = await parseXml(xml);
    const redirect = textAt(tree, 'AuthenticateResponse', 'RedirectURL');
    if (redirect !== undefined) {
      if (new UrlValidator(redirect).isValidated()) {
        this.logger.debug('Using Netscaler redirectURL');
        await httpFetch(redirect);
      }
    } else if (textAt(tree, 'AuthenticateResponse', 'Result') === 'more-info') {
      await this._doSecurityCode(code, table);
    }
    return { errors: this._getErrors(tree), xml };
  }

  private _doSecurityCode(code: string, table: CookieTable): Promise<Response> {
    const form = buildQueryString({ passwd: code, loginBtn: BUTTON, StateContext: '' });
    return this.postForm(form, { Cookie: this._createCookieString(table) });
  }

  private postForm(body: string, headers: Readonly<Record<string, string>> = {}): Promise<Response> {
    const address = `${config.netScaler.NETSCALER_URL}/nf/auth/doAuthentication.do`;
    return httpFetch(address, { method: 'POST', headers: { ...headers, ...FORM }, body });
  }
}
