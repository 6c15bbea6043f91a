import BackgroundTimer from '@boterop/react-native-background-timer';
import type { BackgroundTimers } from './contract';

const running = new Set<number>();

const clear = (id: number) => {
  BackgroundTimer.clearTimeout(id);
  running.delete(id);
};

export const backgroundTimers: BackgroundTimers = {
  setInterval: (callback, milliseconds) => {
    const id = BackgroundTimer.setInterval(callback, milliseconds);
    running.add(id);
    return id;
  },
  setTimeout: (callback, milliseconds) => {
    const id = BackgroundTimer.setTimeout(() => {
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
