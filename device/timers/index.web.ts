import { remembered } from './remembered';

// A browser slows these down in a hidden tab. Each call looks them up anew, since tests replace them.
export const backgroundTimers = remembered({
  setInterval: (callback, milliseconds) => Number(globalThis.setInterval(callback, milliseconds)),
  setTimeout: (callback, milliseconds) => Number(globalThis.setTimeout(callback, milliseconds)),
  clear: (id) => globalThis.clearTimeout(id),
});
