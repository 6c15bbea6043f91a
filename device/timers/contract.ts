/** Timers that go on in the background, as far as the platform lets them. */
export interface BackgroundTimers {
  setInterval(callback: () => void, milliseconds: number): number;
  setTimeout(callback: () => void, milliseconds: number): number;
  clear(id: number): void;
  clearAll(): void;
}
