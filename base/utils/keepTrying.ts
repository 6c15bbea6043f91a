const SOON = 2000;

/** Repeats failed work that nobody waits for, soon at first and then less and less often. */
export function keepTrying(longestPause: number) {
  let pause = SOON;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    later(work: () => unknown): void {
      clearTimeout(timer);
      timer = setTimeout(work, pause);
      pause = Math.min(2 * pause, longestPause);
    },
    stop(): void {
      clearTimeout(timer);
      pause = SOON;
    },
  };
}
