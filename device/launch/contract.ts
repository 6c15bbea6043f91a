/** Text keys with plain values, as one app hands them to another. */
export type LaunchExtras = Readonly<Record<string, unknown>>;

/** What another app asks of this one. */
export interface LaunchRequest {
  /**
   * The package that waits for an answer, as the platform names it. The extras may claim anything; this may not.
   * Nothing when no app waits.
   */
  readonly caller?: string;
  readonly extras: LaunchExtras;
}

/** How other apps of the phone start this one, ask it for something and get an answer. Only Android has such a thing. */
export interface LaunchChannel {
  /** What the app that waits has asked for; nothing once it is answered, or when none waits. */
  waiting(): Promise<LaunchRequest | undefined>;
  /** Calls the listener with each request that comes from now on ("onIntentExtras"); the answer ends that. */
  onIntentExtras(listener: (request: LaunchRequest) => void): () => void;
  /**
   * Answers the app that waits, and returns the user to it. Rejects when it has gone. Where it has not, a phone hears
   * so only once the user is back here: let nothing wait for it.
   */
  answer(caller: string, extras: LaunchExtras): Promise<void>;
}
