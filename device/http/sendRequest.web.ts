/** A browser asks every other host first whether it may have a token. */
export const sendRequest = (url: string, init: RequestInit): Promise<Response> => fetch(url, init);
