import type { Reducer, Store, ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CommonDataState } from './session';

/** Every slice stands under its registered name. Screens read their own with `sliceOf`. */
export interface AppState {
  readonly commonDataState: CommonDataState;
  readonly [slice: string]: unknown;
}

export type AppDispatch = ThunkDispatch<AppState, undefined, UnknownAction>;
export type AppThunk<Result = void> = ThunkAction<Result, AppState, undefined, UnknownAction>;
export type AppStore = Omit<Store<AppState, UnknownAction>, 'dispatch'> & { dispatch: AppDispatch };

// biome-ignore lint/suspicious/noExplicitAny: a registry of reducers of any state.
export type SliceReducer = Reducer<any, any>;

export const sliceOf = <Slice>(state: AppState, name: string): Slice => state[name] as Slice;
