export interface Connection {
  readonly type: string;
  readonly isConnected: boolean | null;
  /** `null` while the platform cannot tell. */
  readonly isInternetReachable: boolean | null;
  readonly details: { readonly cellularGeneration?: string | null } | null;
}

export interface NetworkWatcher {
  /** Where the platform cannot tell yet whether the internet is there, the answer waits for that, but not for long. */
  current(): Promise<Connection>;
  /** Calls the listener with the state now and at each change; the answer ends that. */
  watch(listener: (connection: Connection) => void): () => void;
}

/** The page is asked where the platform does not know by itself whether the internet is there. It answers 200. */
export type FollowNetwork = (page: string) => NetworkWatcher;
