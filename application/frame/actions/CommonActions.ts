import { routeExists } from '../../../base/capabilities/routeRegistry';
import { Logger } from '../../../base/log/Logger';
import type { Navigation, RouteEntry, RouteParams, Routes } from '../../../base/navigation';

const logger = new Logger('CommonActions');

/** Replaces the whole stack; the route at `index` is shown. */
export function navigationReset(index: number, navigation: Navigation, ...routes: readonly RouteEntry[]): void {
  try {
    navigation.reset(index, routes);
  } catch (error) {
    logger.error(error);
  }
}

/** Opens the route above the home screen, or the home screen alone when there is no such route. */
export function navigateAfterLogin(navigation: Navigation, routeName?: string, params?: RouteParams): void {
  if (!routeName || routeName === 'Main' || !routeExists(routeName)) {
    navigationReset(0, navigation, { routeName: 'Main', params });
  } else {
    navigationReset(1, navigation, { routeName: 'Main' }, { routeName, params });
  }
}

/** The beginning and the end of a text that is longer than `max` characters. */
export function shortenedText(text: string, max = -1): string {
  if (max <= 0 || !text || text.length <= max) return text;
  const side = Math.max(0, Math.floor((max - 5) / 2));
  return `${text.slice(0, side + 1)} ... ${text.slice(text.length - side)}`;
}

let menuSubsectionParams: Routes['MenuSubsection'] | undefined;

/**
 * Remembers with which parameters the last menu section was open.
 * Flows that end deep in a capability put that section below their last screen.
 */
export function menuSubsectionParamsForReset(
  params: Routes['MenuSubsection'] = {},
): Routes['MenuSubsection'] | undefined {
  if (Object.keys(params).length) menuSubsectionParams = params;
  return menuSubsectionParams;
}
