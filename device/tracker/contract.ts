/** A client of a Matomo-like usage-analytics endpoint. Every hit rejects if it cannot be sent. */
export interface Tracker {
  initialise(endpoint: string, siteId: number): void;
  /** Sent with every hit, so that the access gateway lets it pass. Browsers and iPhones send their own cookies instead. */
  setCookie(text: string | undefined): void;
  setUserId(id: string): void;
  trackScreen(path: string, title: string): Promise<void>;
  trackEvent(category: string, action: string, name?: string, value?: number): Promise<void>;
}
