/** A client of a usage-analytics endpoint of the Matomo kind. Every hit rejects when it cannot be sent. */
export interface Tracker {
  initialise(endpoint: string, siteId: number): void;
  /** Sent with every hit, so that it passes the access gateway. A browser adds its own cookies instead. */
  setCookie(text: string | undefined): void;
  setUserId(id: string): void;
  trackScreen(path: string, title: string): Promise<void>;
  trackEvent(category: string, action: string, name?: string, value?: number): Promise<void>;
}
