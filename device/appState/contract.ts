export type AppVisibility = 'active' | 'background' | 'inactive';

export interface AppStateWatcher {
  current(): AppVisibility;
  /** Calls the listener at each change. Answers a function that ends this. */
  watch(listener: (state: AppVisibility) => void): () => void;
  /** Settles once the user looks at the app; at once if they do already. */
  untilActive(): Promise<void>;
}
