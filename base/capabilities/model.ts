import type { Slice } from '@reduxjs/toolkit';
import type { NavigationOptionsOf, Screen } from '../navigation';
import type { SliceReducer } from '../store';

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

/** One unit of functionality: the slices, screens and texts that it brings. */
export class Capability {
  constructor(
    readonly reducers: readonly Reducer[] = [],
    readonly routes: readonly Route[] = [],
    readonly locales: readonly Locale[] = [],
  ) {}
}

/** What a screen's folder hands to its capability. */
export interface FeatureBundle {
  /** The name of the slice. */
  readonly NAME: string;
  readonly View: Screen;
  readonly reducer: SliceReducer;
}

export const featureOf = (slice: Pick<Slice, 'name' | 'reducer'>, View: Screen): FeatureBundle => ({
  NAME: slice.name,
  View,
  reducer: slice.reducer,
});
