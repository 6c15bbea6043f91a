import { httpFetch as browserFetch } from '.';
import { phoneFetch } from './phoneFetch';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const never = (_url: string, { signal }: RequestInit) =>
  new Promise<Response>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });

test.each([
  ['a browser', browserFetch, new TypeError('Failed to fetch')],
  ['a phone', phoneFetch, new Error('fetch failed: Unable to resolve host')],
])(
  '%s says in the same words that no answer came, and leaves those of a caller who gave up',
  async (_, send, failure) => {
    vi.stubGlobal('fetch', vi.fn().mockRejectedValueOnce(failure).mockImplementation(never));
    await expect(send('https://host/')).rejects.toThrow('Network request failed');

    const caller = new AbortController();
    const sent = send('https://host/', { signal: caller.signal });
    caller.abort();
    await expect(sent).rejects.toThrow(/abort/i);
  },
);

test.each([
  ['an answer that never comes', never],
  ['the rest of one', async () => Object.assign(new Response(), { text: () => new Promise(() => {}) })],
])('a phone gives up %s', async (_, answer) => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', answer);
  const sent = phoneFetch('https://host/')
    .then((response) => response.json())
    .catch((error: Error) => error.message);
  await vi.advanceTimersByTimeAsync(5 * 60 * 1000);
  expect(await sent).toBe('Network request failed');
});
