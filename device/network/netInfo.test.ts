const PAGE = 'https://pages.example.com/here';

/** The library after a fresh start. In a browser, as on iOS, it has to ask a page whether the internet is there. */
async function freshNetwork() {
  vi.resetModules();
  return (await import('./netInfo')).followNetwork(PAGE);
}

const asked = vi.fn<typeof fetch>();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', asked.mockReset());
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  [200, true],
  [404, false],
])('the first answer waits for the page, also on a slow network: %i means %s', async (status, isInternetReachable) => {
  asked.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 3000));
    return new Response('', { status });
  });
  const first = (await freshNetwork()).current();
  await vi.advanceTimersByTimeAsync(3000);
  expect(await first).toMatchObject({ isConnected: true, isInternetReachable });
  expect(new Set(asked.mock.calls.map(([address]) => address))).toEqual(new Set([PAGE]));
});

test('a page that is very late holds up nobody, and is still reported', async () => {
  let answer = (_response: Response) => {};
  asked.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  const network = await freshNetwork();
  const first = network.current();
  await vi.advanceTimersByTimeAsync(5000);
  expect(await first).toMatchObject({ isInternetReachable: null });

  const heard: (boolean | null)[] = [];
  network.watch(({ isInternetReachable }) => heard.push(isInternetReachable));
  answer(new Response('', { status: 200 }));
  await vi.advanceTimersByTimeAsync(0);
  expect(heard.at(-1)).toBe(true);
});

test('an app that is offline asks the page again when its user returns', async () => {
  asked.mockRejectedValue(new Error('The certificate is not valid yet'));
  const heard = vi.fn();
  (await freshNetwork()).watch(heard);
  await vi.advanceTimersByTimeAsync(0);
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ isInternetReachable: false }));
  const calls = heard.mock.calls.length;
  const comeBack = () => {
    document.dispatchEvent(new Event('visibilitychange'));
    return vi.advanceTimersByTimeAsync(0);
  };
  await comeBack();
  expect(heard).toHaveBeenCalledTimes(calls);

  // The user has set the phone's date right. Timers that an iPhone began before may not end for days.
  asked.mockResolvedValue(new Response('', { status: 200 }));
  vi.clearAllTimers();
  await comeBack();
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ isInternetReachable: true }));
});

test('a question that was asked over the lost network says nothing of the new one', async () => {
  asked.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return new Response('', { status: 200 });
  });
  const heard: (boolean | null)[] = [];
  (await freshNetwork()).watch(({ isInternetReachable }) => heard.push(isInternetReachable));
  await vi.advanceTimersByTimeAsync(1000);
  // The library asks every minute. This time the user is just leaving the building.
  asked.mockReturnValueOnce(new Promise(() => {}));
  await vi.advanceTimersByTimeAsync(60_000);
  dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(heard).not.toContain(false);
});

test('a look that fails right after the return of the user is made again before anybody hears of it', async () => {
  asked.mockResolvedValue(new Response('', { status: 200 }));
  const heard = vi.fn();
  (await freshNetwork()).watch(heard);
  await vi.advanceTimersByTimeAsync(0);
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(0);
  asked.mockRejectedValueOnce(new Error('The network connection was lost'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard).not.toHaveBeenCalledWith(expect.objectContaining({ isInternetReachable: false }));

  asked.mockRejectedValue(new Error('The network connection was lost'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ isInternetReachable: false }));
});
