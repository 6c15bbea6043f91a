import { tracker } from '../../device/tracker';
import { config } from '../config';
import { Logger } from '../log/Logger';
import { recurringLog } from '../log/recurringLog';

export const logger = new Logger('MatomoStatistics');
const hits = recurringLog(logger, 'MatomoStatistics');

export const EVENT_CATEGORIES = { GENERAL: 'General' } as const;

export interface StatisticsEvent {
  readonly category?: string;
  readonly action: string;
  readonly label?: string;
  readonly value?: number | string;
}

type Cookies = Readonly<Record<string, string | undefined>>;

let trackedUser: string | undefined;
let currentPath = '/';

export const isTrackerInitialized = () => trackedUser !== undefined;

const cookieText = (cookies: Cookies) =>
  Object.entries(cookies)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${value}`)
    .join('; ');

/** Nothing is tracked before this call. Calling it again for the same user changes nothing. */
export function setUpStatisticsTracker({ signum }: { readonly signum: string }, cookies: Cookies = {}): void {
  const { BACKEND_ADDRESS, SITE_ID } = config.matomoConfiguration;
  if (!BACKEND_ADDRESS || !SITE_ID) {
    logger.warn('BACKEND_ADDRESS and SITE_ID not provided');
    return;
  }
  if (trackedUser === signum) return;
  try {
    tracker.initialise(BACKEND_ADDRESS, SITE_ID);
    tracker.setCookie(cookieText(cookies) || undefined);
    tracker.setUserId(signum);
    trackedUser = signum;
  } catch (error) {
    logger.error(error);
  }
}

export function disableStatisticsTracker(): void {
  trackedUser = undefined;
}

const resolved = (path?: string) => {
  if (!path) return currentPath;
  return path.startsWith('/') ? path : `${currentPath}/${path}`;
};

export function trackScreen(path: string | undefined, title: string): void {
  if (!isTrackerInitialized()) return;
  currentPath = resolved(path);
  logger.debug(`Screen '${title}' tracked under '${currentPath}'`);
  tracker.trackScreen(currentPath, title).then(hits.hasWorked, hits.error);
}

function asNumber(value: StatisticsEvent['value']): number | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  const number = Number(value);
  return Number.isNaN(number) ? undefined : number;
}

export function trackEvent(event: StatisticsEvent): void {
  const { category = EVENT_CATEGORIES.GENERAL, action, label, value } = event;
  if (!action || !isTrackerInitialized()) return;
  // The label may be the title of a notification with names in it, and the log leaves the phone.
  logger.debug(`Event tracked with category '${category}', action '${action}'`);
  tracker.trackEvent(category, `[${category}] ${action}`, label, asNumber(value)).then(hits.hasWorked, hits.error);
}

/** Makes a function that does the same and is counted at each call. */
export const trackEventWrapper =
  <Values extends unknown[], Result>(call: (...values: Values) => Result, event: StatisticsEvent) =>
  (...values: Values): Result => {
    trackEvent(event);
    return call(...values);
  };

/** Makes one call of a burst: the newest, `delay` after the first. */
function lastOfBurst<Item>(act: (item: Item) => void) {
  let pending: { readonly item: Item } | undefined;
  let waiting = false;
  return (item: Item, delay: number) => {
    pending = { item };
    if (waiting) return;
    waiting = true;
    setTimeout(() => {
      waiting = false;
      if (pending) act(pending.item);
      pending = undefined;
    }, delay);
  };
}

const eventBurst = lastOfBurst(trackEvent);
export const trackEventDebounced = (event: StatisticsEvent, delay = 1000) => eventBurst(event, delay);

const screenBurst = lastOfBurst(({ path, title }: { path: string | undefined; title: string }) =>
  trackScreen(path, title),
);
/** If screens follow each other at once, only the one that stays is counted. */
export const screenShown = (path: string | undefined, title: string) => screenBurst({ path, title }, 100);
