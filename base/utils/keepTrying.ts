const SOON = 2000;
const LONGEST = 120_000;

/** For work that nobody waits for: after each failure it is tried again, soon at first, and then less and less often. */
export function keepTrying() {
  let pause = SOON;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    later(work: () => unknown): void {
      clearTimeout(timer);
      timer = setTimeout(work, pause);
      pause = Math.min(2 * pause, LONGEST);
    },
    stop(): void {
      clearTimeout(timer);
      pause = SOON;
    },
  };
}
