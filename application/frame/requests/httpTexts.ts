import type { Answer } from './answer';

export const HttpErrorCodeMessages: Readonly<Record<number, string>> = {
  400: '400 Bad Request.',
  401: '401 Unauthorized.',
  403: '403 Forbidden.',
  404: '404 Not Found.',
  500: '500 Internal Server Error.',
  502: '502 Bad Gateway.',
  503: '503 Service Unavailable.',
};

/** The text of a form body or of an address's query. */
export const buildQueryString = (record: Readonly<Record<string, string>>): string =>
  Object.entries(record)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

/** Turns a failed answer into the error that callers who work with exceptions show. */
export async function catchResponseError(answer: Answer): Promise<never> {
  const text = await answer.text();
  let message = `${answer.status} ${text}`;
  try {
    const body = JSON.parse(text);
    message = `${body.Code ?? answer.status} ${body.Message ?? ''}`;
  } catch {
    // Not every error is told in JSON.
  }
  throw new Error(`HTTP ${message}`);
}
