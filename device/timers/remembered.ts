import type { BackgroundTimers } from './contract';

type PlatformTimers = Omit<BackgroundTimers, 'clearAll'>;

/** Remembers which of the platform's timers are running, which the platform itself cannot tell. */
export function remembered(platform: PlatformTimers): BackgroundTimers {
  const running = new Set<number>();
  const clear = (id: number) => {
    platform.clear(id);
    running.delete(id);
  };
  return {
    setInterval: (callback, milliseconds) => {
      const id = platform.setInterval(callback, milliseconds);
      running.add(id);
      return id;
    },
    setTimeout: (callback, milliseconds) => {
      const id = platform.setTimeout(() => {
        running.delete(id);
        callback();
      }, milliseconds);
      running.add(id);
      return id;
    },
    clear,
    clearAll: () => {
      for (const id of [...running]) clear(id);
    },
  };
}
