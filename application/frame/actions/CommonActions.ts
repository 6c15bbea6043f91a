import { routeExists } from '../../../base/capabilities/routeRegistry';
import { Logger } from '../../../base/log/Logger';
import { type Navigation, type ParamsFor, type RouteEntry, type Routes, routeTo } from '../../../base/navigation';

const logger = new Logger('CommonActions');

/** Replaces the whole stack by these routes, and shows the one at `index`. */
export function navigationReset(index: number, navigation: Navigation, ...routes: readonly RouteEntry[]): void {
  try {
    navigation.reset(index, routes);
  } catch (error) {
    logger.error(error);
  }
}

/** Opens the route above the home screen, or the home screen alone when there is no such route. */
export function navigateAfterLogin<Name extends string>(
  navigation: Navigation,
  routeName?: Name,
  ...[params]: ParamsFor<Name>
): void {
  if (!routeName || routeName === 'Main' || !routeExists(routeName)) {
    navigationReset(0, navigation, { routeName: 'Main', params });
  } else {
    navigationReset(1, navigation, { routeName: 'Main' }, { routeName, params });
  }
}

/** Shortens a text of more than `max` characters to its beginning and its end. */
export function shortenedText(text: string, max = -1): string {
  if (max <= 0 || !text || text.length <= max) return text;
  const side = Math.max(0, Math.floor((max - 5) / 2));
  return `${text.slice(0, side + 1)} ... ${text.slice(text.length - side)}`;
}

let menuSubsectionParams: Routes['MenuSubsection'] | undefined;

/**
 * Remembers the parameters of the menu section that was open last.
 * Flows that end deep in a capability put that section below their last screen.
 */
export function menuSubsectionParamsForReset(
  params: Routes['MenuSubsection'] = {},
): Routes['MenuSubsection'] | undefined {
  if (Object.keys(params).length) menuSubsectionParams = params;
  return menuSubsectionParams;
}

/** Closes all screens and opens these, the last one in front. The menu section from which the user came is below them. */
export function navigateAboveMenu(navigation: Navigation, ...routes: readonly RouteEntry[]): void {
  const menu = menuSubsectionParams ? [routeTo('MenuSubsection', menuSubsectionParams)] : [];
  const all = [routeTo('Main'), ...menu, ...routes];
  navigationReset(all.length - 1, navigation, ...all);
}
