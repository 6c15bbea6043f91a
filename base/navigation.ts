import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

/**
 * The parameters of each route. A screen that takes some adds them in its `index`, by `declare module`. Menus and
 * notifications open screens by names that the compiler does not see. What they leave out is optional here.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it.
export interface Routes {}

/**
 * The last argument of `navigate`: what the screen has declared, or nothing. If the name of the route is only known when
 * the app runs, it can be anything.
 */
export type ParamsFor<Name extends string> = string extends Name
  ? [params?: object]
  : Name extends keyof Routes
    ? Partial<Routes[Name]> extends Routes[Name]
      ? [params?: Routes[Name]]
      : [params: Routes[Name]]
    : [];

/** The parameters that a screen was opened with: `paramsOf<'DetailsRma'>(navigation)`. */
export const paramsOf = <Name extends keyof Routes>({ state }: { readonly state: Pick<RouteState, 'params'> }) =>
  state.params as Routes[Name];

export interface RouteEntry {
  readonly routeName: string;
  readonly params?: object;
}

/** An entry for `reset`, with checked parameters. */
export const routeTo = <Name extends string>(routeName: Name, ...[params]: ParamsFor<Name>): RouteEntry => ({
  routeName,
  params,
});

export interface RouteState {
  readonly routeName: string;
  readonly params: object;
  readonly key: string;
}

/** What a screen, or code that is no screen, moves through the app with. */
export interface Navigation {
  /** The route of the screen that got this navigation. Outside screens it is the active route. */
  readonly state: RouteState;
  /** Goes back to the open screen of that name, if there is one, and merges the parameters. Otherwise opens it. */
  navigate<Name extends string>(routeName: Name, ...params: ParamsFor<Name>): void;
  /** Opens the screen above the present one, whether or not another of that name is open. */
  push<Name extends string>(routeName: Name, ...params: ParamsFor<Name>): void;
  /** Closes this screen, or the one with that key, together with all above it. */
  goBack(key?: string): void;
  /** Replaces the whole stack by these routes, and shows the one at `index`. */
  reset(index: number, routes: readonly RouteEntry[]): void;
  /** Changes parameters of the screen itself: `setParams<'Login'>({ afterLogout: true })`. */
  setParams<Name extends keyof Routes>(params: Partial<Routes[Name]>): void;
  openDrawer(): void;
  /** Answers false if it was closed already. */
  closeDrawer(): boolean;
  isFocused(): boolean;
  /** Answers a function that removes the listener. */
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
}

export interface ScreenProps {
  readonly navigation: Navigation;
}

export interface NavigationOptions {
  readonly title?: string;
  /** Drawn in place of the title's text. */
  readonly headerTitle?: ReactNode;
  /** `null` hides the header. */
  readonly header?: ComponentType<HeaderProps> | null;
  readonly headerLeft?: ReactNode | null;
  readonly headerRight?: ReactNode | null;
  readonly headerTitleStyle?: StyleProp<TextStyle>;
  readonly headerStyle?: StyleProp<ViewStyle>;
  readonly gestureEnabled?: boolean;
  /** Without it a phone slides the screen in. */
  readonly animation?: 'none';
  readonly drawerLockMode?: 'locked-closed' | 'unlocked';
}

/** What the component gets that draws a screen's header. */
export interface HeaderProps extends Omit<NavigationOptions, 'header'> {
  readonly navigation: Navigation;
}

export type NavigationOptionsOf = NavigationOptions | ((screen: { navigation: Navigation }) => NavigationOptions);

/** A screen may bring its own options, and the names under which it is counted. */
export type Screen = ComponentType<ScreenProps> & {
  navigationOptions?: NavigationOptionsOf;
  SCREEN_PATH?: string;
  /** The screen's title in the user's language, or, given `false`, in the default one. */
  SCREEN_TITLE?: (inUserLanguage?: boolean) => string;
};
