interface Timer {
  readonly run: () => void;
  /** Set for a timer that repeats. */
  readonly interval?: number;
  due: number;
  handle?: ReturnType<typeof setTimeout>;
}

/** A phone's time and timers. A test can skip ahead. */
export class Clock {
  private readonly timers = new Map<number, Timer>();
  private lastId = 0;
  private skipped = 0;
  isStopped = false;

  constructor(private readonly failed: (error: unknown) => void) {}

  now = (): number => Date.now() + this.skipped;

  set(run: () => void, milliseconds = 0, interval?: number): number {
    this.lastId += 1;
    if (this.isStopped) return this.lastId;
    const timer = { run, interval, due: this.now() + milliseconds };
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
