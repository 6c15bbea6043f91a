import { type HttpFetch, NETWORK_REQUEST_FAILED } from './contract';

export { NETWORK_REQUEST_FAILED } from './contract';

const PATIENCE = 120_000;

/** A phone that leaves the network in the middle of a request may never hear that nothing more comes. */
async function inTime<Result>(work: Promise<Result>, giveUp?: () => void): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeIsUp = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TypeError(NETWORK_REQUEST_FAILED));
      giveUp?.();
    }, PATIENCE);
  });
  try {
    return await Promise.race([work, timeIsUp]);
  } finally {
    clearTimeout(timer);
  }
}

export const httpFetch: HttpFetch = async (url, init) => {
  const control = new AbortController();
  try {
    const sent = fetch(url, { credentials: 'include', signal: control.signal, ...init });
    const answer = await inTime(sent, () => control.abort());
    const text = answer.text.bind(answer);
    const textInTime = () => inTime(text());
    return Object.assign(answer, { text: textInTime, json: async () => JSON.parse(await textInTime()) });
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    // Each platform has its own words for this.
    throw new TypeError(NETWORK_REQUEST_FAILED, { cause: error });
  }
};
