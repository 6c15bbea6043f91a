/** An answer of the server, or one that the app made up because none came: that one has no headers. */
export interface Answer extends Pick<Response, 'url' | 'status' | 'statusText' | 'ok' | 'text' | 'json'> {
  readonly headers?: Headers;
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
