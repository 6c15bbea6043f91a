import { remembered } from './remembered';

// A browser slows these down in a hidden tab. Looked up at each call, since tests put other clocks in their place.
export const backgroundTimers = remembered({
  setInterval: (callback, milliseconds) => Number(globalThis.setInterval(callback, milliseconds)),
  setTimeout: (callback, milliseconds) => Number(globalThis.setTimeout(callback, milliseconds)),
  clear: (id) => globalThis.clearTimeout(id),
});
