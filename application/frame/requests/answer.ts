/** An answer of the server, or one that the app made up because none came: that one has no headers. */
export interface Answer extends Pick<Response, 'url' | 'status' | 'statusText' | 'ok' | 'text' | 'json'> {
  readonly headers?: Headers;
  /**
   * What the call met: no session, so that somebody has to sign in before it can succeed, or one whose token had to be
   * renewed first. A 401 to the new token is no matter of time any more.
   */
  readonly session?: 'over' | 'renewed';
  clone(): Answer;
}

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
