import { getStore } from '../../base/holders/storeHolder';
import { sliceOf } from '../../base/store';
import { modalSlice } from './slice';

/** Resolves when no window is open. A question that nobody is waiting for must not replace one that the user reads. */
export const windowsClosed = (): Promise<void> =>
  new Promise((resolve) => {
    const store = getStore();
    const isShown = () => store && sliceOf(store.getState(), modalSlice).isModalVisible;
    if (!isShown()) {
      resolve();
      return;
    }
    const stop = store?.subscribe(() => {
      if (isShown()) return;
      stop?.();
      resolve();
    });
  });
