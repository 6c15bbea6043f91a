/** Text keys with plain values, as one app hands them to another. */
export type LaunchExtras = Readonly<Record<string, unknown>>;

/**
 * How other apps of the phone start this one, ask it for something and get an answer. Only Android has such a thing.
 *
 * The phones' side is not there yet: it takes an entry of its own in the Android project, since the app's one screen
 * cannot hand a result back to the app that started it. Until then nobody is heard, and nobody is answered.
 */
export interface LaunchChannel {
  /** What the app was started with; nothing when the user started it. */
  readonly properties: LaunchExtras;
  /**
   * The package that waits for an answer, as the platform knows it. The extras may claim anything; this may not.
   * Nothing when no app waits.
   */
  callingPackage(): Promise<string | undefined>;
  /** Calls the listener with the extras of each later request ("onIntentExtras"); the answer ends that. */
  onIntentExtras(listener: (extras: LaunchExtras) => void): () => void;
  readonly RESULT_OK: number;
  /** Answers the calling package and returns the user to it. Rejects when no app waits. */
  resolveActivity(result: number, extras: LaunchExtras): Promise<void>;
}
