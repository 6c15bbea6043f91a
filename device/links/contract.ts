/**
 * Hands an address to the program that the user has for it: the browser for "https:", the dialler for "tel:".
 * Rejects when there is none.
 */
export type OpenLink = (url: string) => Promise<void>;
