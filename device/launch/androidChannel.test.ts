const CALL = 'com.example.app.debug://companion';
const OK = { resultCode: -1 };
const REFUSED = { resultCode: 0 };

/** Plays Android and the app's three screens there: who waits, who is started, and when the user comes back. */
const android = vi.hoisted(() => ({ startActivityAsync: vi.fn(), ResultCode: { Success: -1, FirstUser: 1 } }));
vi.mock('expo-intent-launcher', () => android);

let openedBy: string | null;
let followLink = (_link: { url: string }) => {};

async function freshApp() {
  vi.resetModules();
  const { Linking } = await import('react-native');
  vi.spyOn(Linking, 'getInitialURL').mockImplementation(async () => openedBy);
  vi.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    followLink = listener;
    return { remove: () => {} } as ReturnType<typeof Linking.addEventListener>;
  });
  return {
    channel: (await import('./androidChannel')).androidChannel,
    askScreen: (await import('../activities/ownScreens')).askScreen,
  };
}

beforeEach(() => {
  openedBy = null;
  android.startActivityAsync.mockReset();
});

test('an app that starts this one and waits gets one answer', async () => {
  openedBy = CALL;
  const { channel } = await freshApp();
  android.startActivityAsync.mockResolvedValueOnce({ ...OK, extra: { caller: 'com.example.asks', renew_token: true } });
  const request = { caller: 'com.example.asks', extras: { renew_token: true } };
  expect(await channel.waiting()).toEqual(request);
  expect(await channel.waiting()).toEqual(request);

  android.startActivityAsync.mockResolvedValueOnce(OK);
  await channel.answer('com.example.asks', { signum: 'ENGINEER', offline_mode: false, token_oauth2: undefined });
  const className = 'com.tolvane.vesk.screens.Channel';
  expect(android.startActivityAsync.mock.calls).toEqual([
    ['Channel', { className, extra: {} }],
    ['Channel', { className, data: 'package:com.example.asks', extra: { signum: 'ENGINEER', offline_mode: false } }],
  ]);
  expect(await channel.waiting()).toBeUndefined();
});

test('an app that has gone cannot be answered, and a link that anybody may send asks nothing by itself', async () => {
  const { channel } = await freshApp();
  expect(await channel.waiting()).toBeUndefined();
  const heard = vi.fn();
  channel.onIntentExtras(heard);
  followLink({ url: 'com.example.app.debug://oauth/redirect' });
  expect(android.startActivityAsync).not.toHaveBeenCalled();

  android.startActivityAsync.mockResolvedValue(REFUSED);
  followLink({ url: CALL });
  await vi.waitFor(() => expect(android.startActivityAsync).toHaveBeenCalledOnce());
  expect(await channel.waiting()).toBeUndefined();
  expect(heard).not.toHaveBeenCalled();
  await expect(channel.answer('com.example.asks', {})).rejects.toThrow('has gone');
});

test('an app that asks while this one runs is heard, even if the user has to come back from another one for it', async () => {
  const { channel, askScreen } = await freshApp();
  const heard = vi.fn();
  const stop = channel.onIntentExtras(heard);
  let comeBack = (_result: object) => {};
  android.startActivityAsync.mockReturnValueOnce(
    new Promise((resolve) => {
      comeBack = resolve;
    }),
  );
  const started = askScreen('Start', { data: 'package:com.example.asks' });
  android.startActivityAsync.mockResolvedValueOnce({ ...OK, extra: { APP_BUNDLE_NAME_KEY: 'com.example.asks' } });
  followLink({ url: CALL });
  comeBack(OK);
  expect(await started).toEqual({});
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce());
  expect(heard).toHaveBeenCalledWith({ extras: { APP_BUNDLE_NAME_KEY: 'com.example.asks' } });
  // That app does not wait for an answer.
  expect(await channel.waiting()).toBeUndefined();
  stop();
});

test('an answer that comes too late for one app leaves the next one waiting for its own', async () => {
  const { channel } = await freshApp();
  const heard = vi.fn();
  channel.onIntentExtras(heard);
  for (const caller of ['com.example.first', 'com.example.second']) {
    android.startActivityAsync.mockResolvedValueOnce({ ...OK, extra: { caller } });
    followLink({ url: CALL });
    await vi.waitFor(() => expect(heard).toHaveBeenLastCalledWith({ caller, extras: {} }));
  }
  android.startActivityAsync.mockResolvedValueOnce(REFUSED);
  await expect(channel.answer('com.example.first', {})).rejects.toThrow('has gone');
  expect(await channel.waiting()).toEqual({ caller: 'com.example.second', extras: {} });
});
