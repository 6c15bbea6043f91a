export type AppVisibility = 'active' | 'background' | 'inactive';

export interface AppStateWatcher {
  current(): AppVisibility;
  /** Calls the listener at each change; the answer ends that. */
  watch(listener: (state: AppVisibility) => void): () => void;
}
