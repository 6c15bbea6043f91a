import type { Vibrate } from './contract';

// Browsers on phones have it, others have not.
export const vibrate: Vibrate = (milliseconds) => {
  navigator.vibrate?.(milliseconds);
};
