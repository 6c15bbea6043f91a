export interface Orientation {
  /** Keeps the app upright, even if the phone is turned. */
  lockToPortrait(): Promise<void>;
  /** Keeps the app lying, for views that are wider than high. */
  lockToLandscape(): Promise<void>;
  /** Lets the app turn with the phone. */
  unlock(): Promise<void>;
}
