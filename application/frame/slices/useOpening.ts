import type { UnknownAction } from '@reduxjs/toolkit';
import { useLayoutEffect, useMemo } from 'react';
import { useStore } from 'react-redux';
import type { AppDispatch, AppStore, AppThunk } from '../../../base/store';

/** The open screens of each slice, oldest first. The slice belongs to the newest. */
const openings = new Map<string, readonly object[]>();

const openingsOf = (name: string) => openings.get(name) ?? [];
const isNewest = (name: string, opening: object) => openingsOf(name).at(-1) === opening;

type Store = Pick<AppStore, 'dispatch' | 'getState'>;

/** A dispatch that changes nothing any more once it is not wanted. Thunks still run, and answer. */
export function dispatchWhile({ dispatch, getState }: Store, isWanted: () => boolean): AppDispatch {
  const pass = (action: unknown): unknown => {
    if (typeof action === 'function') return action(pass, getState);
    return isWanted() ? dispatch(action as UnknownAction) : action;
  };
  return pass as AppDispatch;
}

/**
 * The dispatch of a screen that loads into its own slice. An answer may come late, when the screen is closed or shows
 * something else. What it dispatches then changes nothing.
 *
 * The slice is emptied when the screen closes, unless the next opening has taken it over. If that one stands above this
 * one and closes first, this one gets the slice back. `subject` says what the screen is about: with another subject the
 * screen begins anew.
 */
export function useOpening(
  slice: { readonly name: string },
  clear: () => UnknownAction | AppThunk,
  subject = '',
): AppDispatch {
  const store = useStore() as unknown as AppStore;
  const { name } = slice;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject is another opening.
  const [opening, dispatch] = useMemo(() => {
    const own = {};
    return [own, dispatchWhile(store, () => isNewest(name, own))];
  }, [store, name, subject]);
  useLayoutEffect(() => {
    // A screen that is still closing may have left something in the slice.
    store.dispatch(clear());
    openings.set(name, [...openingsOf(name), opening]);
    return () => {
      const ownsSlice = isNewest(name, opening);
      openings.set(
        name,
        openingsOf(name).filter((one) => one !== opening),
      );
      if (ownsSlice) store.dispatch(clear());
    };
  }, [store, name, opening, clear]);
  return dispatch;
}

/** Loads before the screen is painted, so that nobody reads that it is empty. Loads again when `load` changes. */
export const useLoad = (load: () => void): void => useLayoutEffect(load, [load]);
