import type { Slice, UnknownAction } from '@reduxjs/toolkit';
import { type AppThunk, sliceOf } from '../../../base/store';

/** The state of a slice that counts its running actions. While there are any, the screen shows its overlay. */
export interface WithLoading {
  readonly loading: number;
}

export interface LoadingCounter {
  readonly incrementLoading: () => AppThunk;
  readonly decrementLoading: () => AppThunk;
}

/** Counts the running actions of a slice by an action of its own: `(result) => slice.actions.LOADING({ result })`. */
export function loadingCounter<State extends WithLoading>(
  slice: Pick<Slice<State>, 'name' | 'reducer'>,
  store: (count: number) => UnknownAction,
): LoadingCounter {
  const change = (step: 1 | -1) => (): AppThunk => (dispatch, getState) => {
    dispatch(store(Math.max(0, sliceOf(getState(), slice).loading + step)));
  };
  return { incrementLoading: change(1), decrementLoading: change(-1) };
}
