import type { HttpFetch } from './contract';
import { inTime, unreached } from './inTime';
import { parseJson } from './parseJson';
import { sendRequest } from './sendRequest';

/** The toolkit adds this to the phones' engine. */
type Joining = { any(signals: readonly AbortSignal[]): AbortSignal };

export const httpFetch: HttpFetch = async (url, { deadline, ...init } = {}) => {
  if (deadline !== undefined && deadline <= Date.now()) throw unreached();
  const own = new AbortController();
  const giveUp = () => own.abort();
  const signal = init.signal
    ? (AbortSignal as typeof AbortSignal & Joining).any([init.signal, own.signal])
    : own.signal;
  try {
    const answer = await inTime(sendRequest(url, { credentials: 'include', ...init, signal }), deadline, giveUp);
    const read = answer.text.bind(answer);
    // If the rest of an answer is lost, the toolkit does not say so on every phone.
    const text = () => inTime(read(), deadline, giveUp);
    return Object.assign(answer, { text, json: async () => parseJson(await text()) });
  } catch (error) {
    if (init.signal?.aborted) throw error;
    // Each browser says this in different words, and so does the toolkit.
    throw unreached(error);
  }
};
