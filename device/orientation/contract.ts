export interface Orientation {
  /** Keeps the app upright, however the phone is turned. */
  lockToPortrait(): Promise<void>;
}
