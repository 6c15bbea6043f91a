import { useSyncExternalStore } from 'react';

let height = 0;
const listeners = new Set<() => void>();

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Tells the screens how much of them a notice covers that stays until the user puts it away. */
export function coverScreens(covered: number): void {
  height = covered;
  for (const listener of listeners) listener();
}

export const useCoveredHeight = (): number => useSyncExternalStore(listen, () => height);
