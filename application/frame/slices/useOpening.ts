import type { UnknownAction } from '@reduxjs/toolkit';
import { useLayoutEffect, useMemo } from 'react';
import { useStore } from 'react-redux';
import type { AppDispatch, AppStore, AppThunk } from '../../../base/store';

/** The newest opening of each slice's screen. */
const newest = new Map<string, object>();

function whileOpen({ dispatch, getState }: AppStore, isOpen: () => boolean): AppDispatch {
  const pass = (action: unknown): unknown => {
    if (typeof action === 'function') return action(pass, getState);
    return isOpen() ? dispatch(action as UnknownAction) : action;
  };
  return pass as AppDispatch;
}

/**
 * The dispatch of a screen that loads into a slice of its own. Answers come late: to a screen that was closed, or that
 * shows something else by now. What they dispatch then changes nothing.
 *
 * The slice is emptied when the screen closes, unless the next opening has taken it over. `subject` says what the
 * screen is about: with another one the screen begins anew.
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
    return [own, whileOpen(store, () => newest.get(name) === own)];
  }, [store, name, subject]);
  useLayoutEffect(() => {
    // An opening that is still closing may have left something behind.
    store.dispatch(clear());
    newest.set(name, opening);
    return () => {
      if (newest.get(name) !== opening) return;
      newest.delete(name);
      store.dispatch(clear());
    };
  }, [store, name, opening, clear]);
  return dispatch;
}

/** Loads before the screen is painted, so that nobody reads that it is empty, and anew when `load` is another function. */
export const useLoad = (load: () => void): void => useLayoutEffect(load, [load]);
