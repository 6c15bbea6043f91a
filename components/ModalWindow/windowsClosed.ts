import { getStore } from '../../base/holders/storeHolder';
import { sliceOf } from '../../base/store';
import { modalSlice } from './slice';

/** Resolves once no window is shown. Who asks without being asked to takes no window away that somebody reads. */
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
