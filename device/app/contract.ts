export interface AppProcess {
  /** Leaves the app at once, as far as the platform lets it. */
  exit(): void;
  /** False on phones: Android only puts the app aside, and on iOS it stays open on its last screen. */
  readonly endsOnExit: boolean;
  /** Replaces every listener of the hardware back key, the platform's own included, by this one. */
  setBackKeyHandler(handler: () => void): void;
}
