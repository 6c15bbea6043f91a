/** A browser needs no help with redirects: it asks another host first whether it may have a token. */
export const sendRequest = (url: string, init: RequestInit): Promise<Response> => fetch(url, init);
