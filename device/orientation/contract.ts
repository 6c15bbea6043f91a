export interface Orientation {
  /** Keeps the app upright, however the phone is turned. */
  lockToPortrait(): Promise<void>;
  /** Lets the app turn with the phone. */
  unlock(): Promise<void>;
}
