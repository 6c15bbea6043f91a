export interface AppProcess {
  /** Leaves the app at once. iOS has no such thing: there the app stays open on its last screen. */
  exit(): void;
  /** Replaces every listener of the hardware back key, the platform's own included, by this one. */
  setBackKeyHandler(handler: () => void): void;
}
