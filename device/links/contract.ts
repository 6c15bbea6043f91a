/**
 * Opens an address in the user's program for it: the browser for "https:", the dialler for "tel:". Rejects if there is
 * none, and for all addresses but those of pages, mails, calls and the app store.
 */
export type OpenLink = (url: string) => Promise<void>;
