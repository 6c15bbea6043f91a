import type { BackgroundTimers } from './contract';

const running = new Set<number>();

const clear = (id: number) => {
  globalThis.clearTimeout(id);
  running.delete(id);
};

// A browser slows these down in a hidden tab.
export const backgroundTimers: BackgroundTimers = {
  setInterval: (callback, milliseconds) => {
    const id = Number(globalThis.setInterval(callback, milliseconds));
    running.add(id);
    return id;
  },
  setTimeout: (callback, milliseconds) => {
    const id = Number(
      globalThis.setTimeout(() => {
        running.delete(id);
        callback();
      }, milliseconds),
    );
    running.add(id);
    return id;
  },
  clear,
  clearAll: () => {
    for (const id of [...running]) clear(id);
  },
};
