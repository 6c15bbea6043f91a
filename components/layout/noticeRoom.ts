import { useSyncExternalStore } from 'react';

/** A height that one part of the app tells, and that others leave free. */
function createRoom() {
  let height = 0;
  const listeners = new Set<() => void>();
  const listen = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    take: (taken: number): void => {
      height = taken;
      for (const listener of listeners) listener();
    },
    useHeight: (): number => useSyncExternalStore(listen, () => height),
  };
}

/** The header in front, with the phone's own bar above and the notice bar below. */
export const headerRoom = createRoom();

/** How much of the screens a notice covers that stays until the user puts it away. */
export const noticeRoom = createRoom();
