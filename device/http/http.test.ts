import { httpFetch, NETWORK_REQUEST_FAILED } from '.';

const never = () => new Promise<never>(() => {});

test.each([
  { silence: 'no answer', answer: never },
  { silence: 'no end of the answer', answer: async () => Object.assign(new Response(''), { text: never }) },
])('$silence counts as no network after a while', async ({ answer }) => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', answer);
  const outcome = httpFetch('url')
    .then((response) => response.json())
    .catch(String);
  await vi.advanceTimersByTimeAsync(150_000);
  expect(await outcome).toContain(NETWORK_REQUEST_FAILED);
  vi.useRealTimers();
});

test('every platform fails in the same words, but a caller who gives up hears that', async () => {
  const control = new AbortController();
  vi.stubGlobal('fetch', () => Promise.reject(new Error('fetch failed: timeout')));
  await expect(httpFetch('url', { signal: control.signal })).rejects.toThrow(NETWORK_REQUEST_FAILED);
  control.abort();
  await expect(httpFetch('url', { signal: control.signal })).rejects.toThrow('fetch failed');
});
