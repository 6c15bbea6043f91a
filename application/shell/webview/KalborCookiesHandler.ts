import { Logger } from '../../../base/log/Logger';
import { cookies } from '../../../device/cookies';
import { SITE_MANAGEMENT_HOST } from '../addresses';

const logger = new Logger('KalborCookiesHandler');
const SESSION = 'JSESSIONID';

export const isKalborHost = (url: string): boolean => url.includes(SITE_MANAGEMENT_HOST);

async function readCookies(url: string) {
  const held = await cookies.get(url);
  logger.debug(`Cookies for ${url} are: ${Object.keys(held).join(', ')}`);
  return held;
}

/** Copies the session's cookie to the root of the site, where the site-management pages always look for it. */
export async function passJSessionCookieToOryginalUrl(url: string, origin: string): Promise<void> {
  const session = (await readCookies(url))[SESSION]?.value;
  if (!session) return;
  logger.info(`Found ${SESSION} cookie`);
  await cookies.set(origin, SESSION, session);
  logger.info('OK');
  if (logger.isLevelEnabled('debug')) await readCookies(origin);
  logger.info(`Passed ${SESSION} of ${url} on to ${origin}`);
}
