import { type HttpFetch, NETWORK_REQUEST_FAILED } from './contract';

// A phone waits for an answer for ever, and whoever waits in line behind a lost one waits with it.
const PATIENCE = 5 * 60 * 1000;

/** The toolkit does not tell, on every phone, that the rest of an answer is lost. */
async function textInTime(read: () => Promise<string>): Promise<string> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeIsUp = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TypeError(NETWORK_REQUEST_FAILED)), PATIENCE);
  });
  try {
    return await Promise.race([read(), timeIsUp]);
  } finally {
    clearTimeout(timer);
  }
}

export const phoneFetch: HttpFetch = async (url, init) => {
  const own = new AbortController();
  const timer = setTimeout(() => own.abort(), PATIENCE);
  const signal = init?.signal ? AbortSignal.any([init.signal, own.signal]) : own.signal;
  try {
    const answer = await fetch(url, { credentials: 'include', ...init, signal });
    const read = answer.text.bind(answer);
    const text = () => textInTime(read);
    return Object.assign(answer, { text, json: async () => JSON.parse(await text()) });
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    // The toolkit has words of its own for this.
    throw new TypeError(NETWORK_REQUEST_FAILED, { cause: error });
  } finally {
    clearTimeout(timer);
  }
};
