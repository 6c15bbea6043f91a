/** Which ways up the app may be held. Neither call fails. */
export interface Orientation {
  unlockAll(): void;
  lockPortrait(): void;
}
