import type { ComponentType } from 'react';

export interface WebPageProps {
  readonly uri: string;
  /** Called whenever a page has been loaded, even if the user has followed a link to it. */
  readonly onLoad?: () => void;
  readonly onError?: () => void;
}

/**
 * Shows a page with its scripts, and with the cookies of the app's own requests. A browser shows it in a frame, which
 * some sites forbid, and does not tell when a page fails.
 */
export type WebPage = ComponentType<WebPageProps>;
