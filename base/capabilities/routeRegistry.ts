import type { Navigation, NavigationOptions, NavigationOptionsOf, Screen } from '../navigation';
import type { Route } from './model';

export interface RouteConfiguration {
  readonly screen: Screen;
  readonly navigationOptions?: NavigationOptionsOf;
}

let routes: Readonly<Record<string, RouteConfiguration>> = {};
const listeners = new Set<() => void>();

export function injectRoute({ path, screen, navigationOptions }: Route): void {
  if (routeExists(path)) return;
  routes = { ...routes, [path]: { screen, navigationOptions } };
  for (const listener of listeners) listener();
}

export const getRoutes = () => routes;

/** Calls the listener whenever a route is registered. */
export function watchRoutes(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const routeExists = (name: string) => Object.hasOwn(routes, name);

export const navigationOptionsFor = (
  options: NavigationOptionsOf | undefined,
  navigation: Navigation,
): NavigationOptions => (typeof options === 'function' ? options({ navigation }) : (options ?? {}));

// A screen's options may build a back button, which needs a navigation. Nobody presses it here.
const noNavigation: Navigation = {
  state: { routeName: '', params: {}, key: '' },
  navigate: () => {},
  push: () => {},
  goBack: () => {},
  reset: () => {},
  setParams: () => {},
  openDrawer: () => {},
  closeDrawer: () => false,
  isFocused: () => false,
  addListener: () => () => {},
};

/** The screens on which the user must not open the drawer, such as those before the sign-in. */
export const getDrawerLockedRoutes = (): Readonly<Record<string, RouteConfiguration>> =>
  Object.fromEntries(
    Object.entries(routes).filter(
      ([, { navigationOptions }]) =>
        navigationOptionsFor(navigationOptions, noNavigation).drawerLockMode === 'locked-closed',
    ),
  );
