/**
 * Hands an address to the program that the user has for it: the browser for "https:", the dialler for "tel:".
 * Rejects when there is none, and for any address but those of pages, mails, calls and the app store.
 */
export type OpenLink = (url: string) => Promise<void>;
