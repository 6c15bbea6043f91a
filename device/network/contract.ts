export interface Connection {
  readonly type: string;
  readonly isConnected: boolean | null;
  /** `null` while the platform cannot tell. */
  readonly isInternetReachable: boolean | null;
  readonly details: { readonly cellularGeneration?: string | null } | null;
}

export interface NetworkWatcher {
  current(): Promise<Connection>;
  /** Calls the listener with the state now and at each change; the answer ends that. */
  watch(listener: (connection: Connection) => void): () => void;
}
