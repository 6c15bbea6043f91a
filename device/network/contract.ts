export interface Connection {
  readonly type: string;
  readonly isConnected: boolean | null;
  /** `null` while the platform cannot tell. */
  readonly isInternetReachable: boolean | null;
  readonly details: { readonly cellularGeneration?: string | null } | null;
}

export interface NetworkWatcher {
  /** If the platform does not know yet whether the internet is there, this waits for it, but not for long. */
  current(): Promise<Connection>;
  /** Calls the listener now, or once the platform can tell, and at each change. Answers a function that ends this. */
  watch(listener: (connection: Connection) => void): () => void;
}

/** A platform that does not know by itself whether the internet is there asks this page, which answers 200. */
export type FollowNetwork = (page: string) => NetworkWatcher;
