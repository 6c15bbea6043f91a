import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type HttpInit, httpFetch } from '../../../device/http';
import { ServiceError, ServiceResponse } from '../../frame/requests/ServiceResponse';
import type { CompanionAppOptions, GatewayCookies } from '../catalogue';
import { isJson, SamlRequest } from './SamlRequest';

const logger = new Logger('QuorinIntegrationService');

export const CONFIGURATION_ERROR = 'Configuration or resource error. Please contact system administrator.';

/** The user waits for the portal when they start an app, so not for long. */
const PATIENCE = 10_000;

const STATUS_TEXTS: Readonly<Record<number, string>> = {
  403: 'User is not assigned to any project with End User role or project not activated. Please contact your local administrator!',
  404: 'End user should be on project with QUORIN mobile version 18.2.0+!',
  500: 'Server error, contact administrator',
};

export const getStatusCodeDef = (status: number): string => STATUS_TEXTS[status] ?? 'Undefined status code description';

export interface TokenAnswer {
  readonly data?: { readonly token?: string };
}

export interface PackageAnswer {
  readonly version?: string;
  readonly name?: string;
  readonly filename?: string;
  readonly url?: string;
  readonly expires?: string;
}

/** The parser's own message would quote the answer, and so put a token into the log. */
const readJson = <Payload>(answer: Response): Promise<Payload> =>
  answer.json().catch(() => {
    throw new Error('The answer is no JSON');
  });

async function responseOf<Payload>(answer: Response): Promise<ServiceResponse<Payload>> {
  logger.info(`The portal answered with ${answer.status}`);
  if (answer.ok && isJson(answer)) return new ServiceResponse(true, await readJson<Payload>(answer));
  return new ServiceResponse<Payload>(
    false,
    undefined,
    new ServiceError(answer.status, getStatusCodeDef(answer.status)),
  );
}

/** Never rejects. When the request itself fails, the user reads whom to ask: the reason would tell them nothing. */
async function asking<Payload>(ask: () => Promise<Response | undefined>): Promise<ServiceResponse<Payload>> {
  try {
    const answer = await ask();
    if (answer) return await responseOf(answer);
    logger.error('The portal did not answer');
  } catch (error) {
    logger.error(error);
  }
  return new ServiceResponse<Payload>(false, undefined, new ServiceError(undefined, CONFIGURATION_ERROR));
}

const JSON_TYPE = { 'Content-Type': 'application/json' };

/** Fetches the token for the next request. It only covers this user's projects. */
export function fetchQuorinWebPortalToken(
  { host = '', tokenEndpoint = '' }: CompanionAppOptions,
  { cookieNscTmaa, cookieNscTmas }: GatewayCookies,
): Promise<ServiceResponse<TokenAnswer>> {
  const url = host + tokenEndpoint;
  logger.info(`Making request for token to ${url}`);
  const account = config.portalAccount;
  const options: HttpInit = {
    method: 'POST',
    headers: { ...JSON_TYPE, Cookie: `NSC_TMAA=${cookieNscTmaa};NSC_TMAS=${cookieNscTmas};` },
    body: JSON.stringify({ username: account, password: account, signum: account }),
    deadline: Date.now() + PATIENCE,
  };
  return asking(() => SamlRequest(url, options, host));
}

/** Fetches the address of the package, which is valid for a short time. */
export function fetchApkDownloadUrlData(
  { host = '', apkUrlDownloadEndpoint = '' }: CompanionAppOptions,
  { cookieNscTmaa, cookieNscTmas, cookieNscAaac }: GatewayCookies,
  token: string,
): Promise<ServiceResponse<PackageAnswer>> {
  const url = host + apkUrlDownloadEndpoint;
  logger.info(`Making request for download data to ${url}`);
  const Cookie = `NSC_TMAA=${cookieNscTmaa}; NSC_TMAS=${cookieNscTmas}; NSC_AAAC=${cookieNscAaac}`;
  const headers = { ...JSON_TYPE, Cookie, Authorization: `Bearer ${token}` };
  return asking(() => httpFetch(url, { headers, deadline: Date.now() + PATIENCE }));
}
