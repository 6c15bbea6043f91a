interface Kind {
  /** Set for a timer that repeats. */
  readonly interval?: number;
  /** Whether the app's code has set it, not the system. */
  readonly isOwn?: boolean;
}

interface Timer extends Kind {
  readonly run: () => void;
  due: number;
  handle?: ReturnType<typeof setTimeout>;
}

/** A phone's time and timers. A test can skip ahead. */
export class Clock {
  private readonly timers = new Map<number, Timer>();
  private lastId = 0;
  private skipped = 0;
  private isResting = false;
  isStopped = false;

  constructor(private readonly failed: (error: unknown) => void) {}

  now = (): number => Date.now() + this.skipped;

  set(run: () => void, milliseconds = 0, kind: Kind = {}): number {
    this.lastId += 1;
    if (this.isStopped) return this.lastId;
    const timer = { ...kind, run, due: this.now() + milliseconds };
    this.timers.set(this.lastId, timer);
    this.arm(this.lastId, timer);
    return this.lastId;
  }

  clear(id: number): void {
    clearTimeout(this.timers.get(id)?.handle);
    this.timers.delete(id);
  }

  /** Timers that were due in the meantime fire now, once each. */
  skip(milliseconds: number): void {
    this.skipped += milliseconds;
    for (const [id, timer] of this.timers) this.arm(id, timer);
  }

  /** While it rests, the app's own timers wait. */
  rest(isResting: boolean): void {
    this.isResting = isResting;
    this.skip(0);
  }

  stop(): void {
    this.isStopped = true;
    for (const id of this.timers.keys()) this.clear(id);
  }

  attempt(run: () => void): void {
    try {
      run();
    } catch (error) {
      this.failed(error);
    }
  }

  private arm(id: number, timer: Timer): void {
    clearTimeout(timer.handle);
    if (this.isResting && timer.isOwn) return;
    timer.handle = setTimeout(() => this.fire(id, timer), timer.due - this.now());
  }

  private fire(id: number, timer: Timer): void {
    if (timer.interval === undefined) this.timers.delete(id);
    else {
      timer.due = this.now() + timer.interval;
      this.arm(id, timer);
    }
    this.attempt(timer.run);
  }
}
