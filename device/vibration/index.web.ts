import type { Vibrate } from './contract';

// Only browsers on phones can do this.
export const vibrate: Vibrate = (milliseconds) => {
  navigator.vibrate?.(milliseconds);
};
