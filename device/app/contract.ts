export interface AppProcess {
  /** Leaves the app at once, as far as the platform lets it. */
  exit(): void;
  /** False on phones: Android only puts the app aside, and on iOS it stays open on its last screen. */
  readonly endsOnExit: boolean;
  /** Has the handler answer the hardware back key, in place of all other listeners, even the platform's own. */
  setBackKeyHandler(handler: () => void): void;
}
