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

const USUAL_TEXT =
  /^(bad request|unauthorized|forbidden|not found|conflict|gone|unprocessable \w+|internal server error)$/i;

/** Whether the text beside the status of a refusal only repeats it, as most servers do. The reason is in the body then. */
export const isUsualText = (statusText: string): boolean => USUAL_TEXT.test(statusText);

/** Writes the body of a form, or the query of an address. */
export const buildQueryString = (record: Readonly<Record<string, string>>): string =>
  Object.entries(record)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

/** Throws an error for a failed answer, for callers that show what they catch. */
export async function catchResponseError(answer: Answer): Promise<never> {
  const text = await answer.text();
  let message = `${answer.status} ${text}`;
  try {
    const body = JSON.parse(text);
    message = `${body.Code ?? answer.status} ${body.Message ?? ''}`;
  } catch {
    // Some errors do not come as JSON.
  }
  throw new Error(`HTTP ${message}`);
}
