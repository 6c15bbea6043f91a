/** Text keys with plain values, as one app hands them to another. */
export type LaunchExtras = Readonly<Record<string, unknown>>;

/** What another app asks of this one. */
export interface LaunchRequest {
  /**
   * The package that waits for an answer, as the platform names it. The extras can lie about it, this cannot. Nothing
   * if no app waits.
   */
  readonly caller?: string;
  readonly extras: LaunchExtras;
}

/** How other apps start this one, ask it for something and get an answer. Only Android has such a thing. */
export interface LaunchChannel {
  /** What the waiting app has asked for. Nothing if no app waits, or it has its answer. */
  waiting(): Promise<LaunchRequest | undefined>;
  /** Calls the listener with each request from now on ("onIntentExtras"). Answers a function that ends this. */
  onIntentExtras(listener: (request: LaunchRequest) => void): () => void;
  /**
   * Answers the waiting app and takes the user back to it. Rejects if it has gone. Otherwise a phone resolves this only
   * when the user is back here: let nothing wait for it.
   */
  answer(caller: string, extras: LaunchExtras): Promise<void>;
}
