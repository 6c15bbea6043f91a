import { vi } from 'vitest';
import type { BackgroundTimers } from '../device/timers/contract';

/** Keeps the newest timer from firing. The answer fires it. */
export function holdTimers(timers: BackgroundTimers): () => void {
  let next = () => {};
  const hold = (callback: () => void) => {
    next = callback;
    return 1;
  };
  vi.spyOn(timers, 'setTimeout').mockImplementation(hold);
  vi.spyOn(timers, 'setInterval').mockImplementation(hold);
  return () => next();
}
