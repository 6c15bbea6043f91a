import type { ComponentType } from 'react';

export interface WebPageProps {
  readonly uri: string;
  /** Each time a page has been loaded, also one that the user reached by a link. */
  readonly onLoad?: () => void;
  readonly onError?: () => void;
}

/**
 * Shows a page with its scripts, and with the cookies that the app's own requests use.
 * A browser shows it in a frame, which some sites forbid, and does not tell of pages that failed.
 */
export type WebPage = ComponentType<WebPageProps>;
