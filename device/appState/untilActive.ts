import type { AppStateWatcher } from './contract';

export const untilActive = ({ current, watch }: Pick<AppStateWatcher, 'current' | 'watch'>): Promise<void> =>
  new Promise((resolve) => {
    if (current() === 'active') return resolve();
    const stop = watch((state) => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });
