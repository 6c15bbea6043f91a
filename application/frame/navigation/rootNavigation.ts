import { getDrawerStatusFromState } from '@react-navigation/drawer';
import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type DrawerNavigationState,
  type InitialState,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { Navigation, RouteState } from '../../../base/navigation';

export const navigationContainer = createNavigationContainerRef();

/** The one stack with every screen. The drawer around it holds nothing else. */
export const STACK = 'Home';

type AnyState = NavigationState | { readonly index?: number; readonly routes: readonly AnyRoute[] };
interface AnyRoute {
  readonly name: string;
  readonly key?: string;
  readonly params?: object;
  readonly state?: AnyState;
}

export const routeStateOf = ({ name, key = '', params = {} }: AnyRoute): RouteState => ({
  routeName: name,
  key,
  params,
});

/** The route that the user sees, however deep the navigators are nested. */
export function deepestRoute(state: AnyState): RouteState | undefined {
  const active: AnyRoute | undefined = state.routes[state.index ?? state.routes.length - 1];
  if (!active) return undefined;
  return active.state ? deepestRoute(active.state) : routeStateOf(active);
}

const NOWHERE: RouteState = { routeName: '', key: '', params: {} };

/** Missing until the first screen is there. */
const rootState = (): NavigationState | undefined =>
  navigationContainer.isReady() ? navigationContainer.getRootState() : undefined;

function activeRoute(): RouteState {
  const state = rootState();
  return (state && deepestRoute(state)) ?? NOWHERE;
}

function isDrawerOpen(): boolean {
  const state = rootState();
  return state !== undefined && getDrawerStatusFromState(state as DrawerNavigationState<ParamListBase>) === 'open';
}

let early: readonly NavigationAction[] = [];
const nobody = (): void => {};
let onEarly = nobody;

function toStack(action: NavigationAction): void {
  const target = rootState()?.routes[0]?.state?.key;
  if (target) {
    navigationContainer.dispatch({ ...action, target });
  } else {
    early = [...early, action];
    onEarly();
  }
}

/** Calls the listener when somebody opens a screen before the stack is there. */
export function watchEarlyMoves(listener: () => void): () => void {
  onEarly = listener;
  if (early.length > 0) listener();
  return () => {
    // Another window of the app may have begun to listen before this one has closed.
    if (onEarly === listener) onEarly = nobody;
  };
}

/** The screen that was asked for first becomes the beginning of the stack. */
export function takeFirstMove(): InitialState | undefined {
  const [first, ...others] = early;
  if (first?.type !== 'NAVIGATE') return undefined;
  early = others;
  const { name, params } = first.payload as AnyRoute;
  return { routes: [{ name: STACK, state: { routes: [{ name, params }] } }] };
}

/** Makes the other moves that were asked for before the stack was there. */
export function catchUp(): void {
  const waiting = early;
  early = [];
  for (const action of waiting) toStack(action);
}

type Subscribe = Navigation['addListener'];

/** Closes the screen with this key and all above it. Does nothing if it is closed already. */
function closing(key: string): NavigationAction {
  const routes = rootState()?.routes[0]?.state?.routes ?? [];
  const above = routes.length - 1 - routes.findIndex((route) => route.key === key);
  return above > 0 && above < routes.length ? StackActions.pop(above + 1) : { ...CommonActions.goBack(), source: key };
}

/** Screens and other code move through the app with the same operations, whatever navigator is underneath. */
export const createNavigation = (
  current: () => RouteState,
  addListener: Subscribe,
  isFocused: () => boolean,
): Navigation => ({
  get state() {
    return current();
  },
  navigate: (routeName, ...[params]) => toStack(CommonActions.navigate(routeName, params, { pop: true, merge: true })),
  push: (routeName, ...[params]) => toStack(StackActions.push(routeName, params)),
  goBack: (key) => toStack(closing(key ?? current().key)),
  reset: (index, routes) =>
    toStack(
      CommonActions.reset({ index, routes: routes.map(({ routeName, params }) => ({ name: routeName, params })) }),
    ),
  setParams: (params) => toStack({ ...CommonActions.setParams(params), source: current().key }),
  openDrawer: () => navigationContainer.dispatch(DrawerActions.openDrawer()),
  closeDrawer: () => {
    const isOpen = isDrawerOpen();
    if (isOpen) navigationContainer.dispatch(DrawerActions.closeDrawer());
    return isOpen;
  },
  isFocused,
  addListener,
});

/** For code that goes on when the screen that started it is closed. */
export const rootNavigation = createNavigation(
  activeRoute,
  (_event, listener) => navigationContainer.addListener('state', listener),
  () => true,
);
