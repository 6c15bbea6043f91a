import { httpFetch, networkLost } from '.';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const never = (_url: string, { signal }: RequestInit) =>
  new Promise<Response>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });
const withoutEnd = async () => Object.assign(new Response(), { text: () => new Promise(() => {}) });

test.each([
  ['a browser', new TypeError('Failed to fetch')],
  ['a phone', new Error('fetch failed: Unable to resolve host')],
])('%s says in the same words that no answer came; a caller who gave up gets their own reason', async (_, failure) => {
  vi.stubGlobal('fetch', vi.fn().mockRejectedValueOnce(failure).mockImplementation(never));
  await expect(httpFetch('https://host/')).rejects.toThrow('Network request failed');

  const caller = new AbortController();
  const sent = httpFetch('https://host/', { signal: caller.signal });
  caller.abort();
  await expect(sent).rejects.toThrow(/abort/i);
});

const wait = (seconds: number) => () => vi.advanceTimersByTimeAsync(seconds * 1000);
const networkLostFor = (seconds: number) => () => {
  networkLost();
  return wait(seconds)();
};

test.each([
  ['an answer that never comes', 'after minutes', never, undefined, wait(300)],
  ['the rest of one', 'after minutes', withoutEnd, undefined, wait(300)],
  ['an answer that never comes', 'at its deadline', never, 30, wait(30)],
  ['the rest of one', 'at its deadline', withoutEnd, 30, wait(30)],
  ['an answer with a deadline', 'when the network goes', never, 30, networkLost],
  ['the rest of one', 'when the network goes', withoutEnd, 30, networkLost],
  ['an answer without one', 'soon after the network', never, undefined, networkLostFor(10)],
  ['the rest of one', 'soon after the network', withoutEnd, undefined, networkLostFor(10)],
])('%s is given up %s', async (_, _when, answer, seconds, happens) => {
  vi.useFakeTimers();
  const send = vi.fn(answer);
  vi.stubGlobal('fetch', send);
  const deadline = seconds && Date.now() + seconds * 1000;
  const ended = vi.fn();
  const ask = () => httpFetch('https://host/', { deadline }).then((response) => response.json());
  ask().catch((error: Error) => ended(error.message));
  await wait(29)();
  expect(ended).not.toHaveBeenCalled();
  await happens();
  await wait(0)();
  expect(ended).toHaveBeenCalledExactlyOnceWith('Network request failed');
});

test('after its deadline a request is not sent any more', async () => {
  const send = vi.fn(never);
  vi.stubGlobal('fetch', send);
  await expect(httpFetch('https://host/', { deadline: Date.now() })).rejects.toThrow('Network request failed');
  expect(send).not.toHaveBeenCalled();
});

test.each([
  ['[{"id":1},{"id"', 'Network request failed'],
  ['{"text":"a \\"brack', 'Network request failed'],
  ['{"list":[{"id":1}', 'Network request failed'],
  ['', 'JSON'],
  ['{"id":1,}', 'JSON'],
  ['<h1 class="one">{</h1>', 'JSON'],
])('JSON that breaks off is a lost network, and nothing else is: %s', async (body, message) => {
  vi.stubGlobal('fetch', async () => new Response(body));
  const answer = await httpFetch('https://host/');
  await expect(answer.json()).rejects.toThrow(message);
});
