import type { Slice } from '@reduxjs/toolkit';
import type { NavigationOptionsOf, Screen } from '../navigation';
import type { SliceReducer } from '../store';
import type { MenuContribution } from './MenuItem';

export type TextTree = { readonly [name: string]: string | TextTree };

export class Reducer {
  constructor(
    readonly name: string,
    readonly content: SliceReducer | undefined,
  ) {}
}

export class Route {
  constructor(
    readonly path: string,
    readonly screen: Screen,
    readonly navigationOptions?: NavigationOptionsOf,
  ) {}
}

export class Locale {
  constructor(
    readonly lang: string,
    readonly translations: TextTree,
  ) {}
}

/** One unit of functionality: the slices, screens, texts and menu entries that it brings. */
export class Capability {
  constructor(
    readonly reducers: readonly Reducer[] = [],
    readonly routes: readonly Route[] = [],
    readonly locales: readonly Locale[] = [],
    readonly menu: MenuContribution = {},
  ) {}
}

/** What a screen's folder hands to its capability. */
export interface FeatureBundle {
  /** The name of the slice. */
  readonly NAME: string;
  readonly View: Screen;
  readonly reducer: SliceReducer;
}

/** A screen in the list of its capability. Several screens may share a slice; some have none. */
export interface ListedScreen extends Partial<FeatureBundle> {
  readonly View: Screen;
  readonly navigationOptions?: NavigationOptionsOf;
  readonly texts?: TextTree;
}

export interface CapabilityContent {
  /** Each screen under the name of its route. */
  readonly screens: Readonly<Record<string, ListedScreen>>;
  /** Slices that no single screen owns. */
  readonly slices?: readonly Pick<FeatureBundle, 'NAME' | 'reducer'>[];
  /** Texts that no single screen owns. */
  readonly texts?: readonly TextTree[];
  readonly menu?: MenuContribution;
}

/** Makes a capability from one list, which names each screen once with all that belongs to it. */
export function capabilityOf({ screens, slices = [], texts = [], menu }: CapabilityContent): Capability {
  const listed = Object.values(screens);
  return new Capability(
    [...listed, ...slices].flatMap(({ NAME, reducer }) => (NAME ? new Reducer(NAME, reducer) : [])),
    Object.entries(screens).map(([path, { View, navigationOptions }]) => new Route(path, View, navigationOptions)),
    [...texts, ...listed.map((screen) => screen.texts)].flatMap((tree) => (tree ? new Locale('en', tree) : [])),
    menu,
  );
}

export const featureOf = (slice: Pick<Slice, 'name' | 'reducer'>, View: Screen): FeatureBundle => ({
  NAME: slice.name,
  View,
  reducer: slice.reducer,
});
