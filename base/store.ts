import type { Reducer, Slice, Store, ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CommonDataState } from './session';

/** Each slice stands under its registered name. Read one with `sliceOf`. */
export interface AppState {
  readonly commonDataState: CommonDataState;
  readonly [slice: string]: unknown;
}

export type AppDispatch = ThunkDispatch<AppState, undefined, UnknownAction>;
export type AppThunk<Result = void> = ThunkAction<Result, AppState, undefined, UnknownAction>;
export type AppStore = Omit<Store<AppState, UnknownAction>, 'dispatch'> & { dispatch: AppDispatch };

// biome-ignore lint/suspicious/noExplicitAny: a registry of reducers of any state.
export type SliceReducer = Reducer<any, any>;

/** What `sliceOf` needs of a slice to find its state. */
export type SliceHandle<State> = Pick<Slice<State>, 'name' | 'reducer'>;

export const sliceOf = <State>(state: AppState, { name }: SliceHandle<State>): State => state[name] as State;
