export interface Orientation {
  /** Keeps the app upright, however the phone is turned. */
  lockToPortrait(): Promise<void>;
  /** Keeps it lying, for what is wider than high. */
  lockToLandscape(): Promise<void>;
  /** Lets the app turn with the phone. */
  unlock(): Promise<void>;
}
