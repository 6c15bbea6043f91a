/** An answer of the server, or one that the app made up because none came. That one has no headers. */
export interface Answer extends Pick<Response, 'url' | 'status' | 'statusText' | 'ok' | 'text' | 'json'> {
  readonly headers?: Headers;
  /**
   * `over`: the call met no session, and cannot succeed before somebody signs in. `renewed`: its token had expired, and
   * it went out again with a new one. If that was answered with 401, too, waiting does not help.
   */
  readonly session?: 'over' | 'renewed';
  clone(): Answer;
}

/** Whether a service is out of order, or too busy for now. It has then refused nobody. */
export const isOutOfOrder = (status: number): boolean => status === 429 || status >= 500;

export function unavailableResponse(url: string, status = 404, text = 'Connection unavailable'): Answer {
  return {
    url,
    status,
    statusText: text,
    ok: false,
    text: async () => text,
    json: async () => ({ Code: status, Message: text }),
    clone: () => unavailableResponse(url, status, text),
  };
}
