import { getStore } from '../../base/holders/storeHolder';
import { sliceOf } from '../../base/store';
import { modalSlice } from './slice';

export function isWindowOpen(): boolean {
  const store = getStore();
  return store !== undefined && sliceOf(store.getState(), modalSlice).isModalVisible;
}

/** Resolves when no window is open. A question that nobody is waiting for must not replace one that the user reads. */
export const windowsClosed = (): Promise<void> =>
  new Promise((resolve) => {
    if (!isWindowOpen()) {
      resolve();
      return;
    }
    const stop = getStore()?.subscribe(() => {
      if (isWindowOpen()) return;
      stop?.();
      resolve();
    });
  });
