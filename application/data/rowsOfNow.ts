import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import type { Navigation } from '../../base/navigation';
import { type AppStore, type SliceHandle, sliceOf } from '../../base/store';
import { useEachShowing } from '../../base/useEachShowing';
import { appState } from '../../device/appState';
import { changesOf, getActiveDb } from './databases';
import { useServerChanges } from './serverChanges';

/**
 * Names the rows of the active database as they are now. The name changes with every write, with another database, and
 * with each hour on the phone's clock, since that decides what is due. Ask before you read: what is written meanwhile
 * may be missing.
 */
export function rowsNow(): string {
  const { name = '' } = getActiveDb();
  const hour = new Date().setMinutes(0, 0, 0);
  return `${name} ${changesOf(name)} ${hour}`;
}

/** The state of a list. */
export interface WithRowsShown {
  /** What `rowsNow` answered before its rows were read. */
  readonly shown?: string;
}

/**
 * Keeps an open list right. It is read when it comes into view, when its user comes back to the app, and when the server
 * has changed something: each time only if that can make a difference.
 */
export function useRowsOfNow<State extends WithRowsShown>(
  navigation: Navigation,
  slice: SliceHandle<State>,
  read: () => unknown,
): void {
  const store = useStore() as unknown as AppStore;
  const refresh = () => sliceOf(store.getState(), slice).shown !== rowsNow() && read();
  const newest = useRef(refresh);
  newest.current = refresh;
  useEachShowing(navigation, refresh);
  useServerChanges(refresh);
  useEffect(
    () => appState.watch((state) => state === 'active' && navigation.isFocused() && newest.current()),
    [navigation],
  );
}
