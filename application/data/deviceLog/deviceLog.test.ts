import type { DeviceLogRow } from './rows';

const sandbox = await vi.hoisted(async () => {
  const { startOwnSandbox } = await import('../../../test/phone');
  const started = await startOwnSandbox();
  process.env.EXPO_PUBLIC_SLACK_WEBHOOK_URL = `${started.address}/chat`;
  return started;
});
afterAll(() => sandbox.stop());

const stored = (): DeviceLogRow[] => JSON.parse(localStorage.getItem('debug-rows') ?? '[]');
const messages = (rows: readonly DeviceLogRow[]) => rows.map(({ message }) => message);

/** The app, started anew on the same phone. */
async function start() {
  vi.resetModules();
  return import('.');
}

beforeEach(() => localStorage.clear());

test('the device log has each line of the console at its level, also after a restart', async () => {
  const names = ['trace', 'debug', 'log', 'info', 'warn', 'error'] as const;
  for (const name of names) vi.spyOn(console, name).mockImplementation(() => {});
  const printed = vi.mocked(console.warn);
  const log = await start();
  log.initLogger();
  for (const name of names) console[name](name, 'dropped');
  expect(printed).toHaveBeenCalledExactlyOnceWith('warn');
  await log.flushLog();
  expect(stored().map(({ message, level }) => `${message} ${level}`)).toEqual([
    'trace debug',
    'debug debug',
    'log log',
    'info info',
    'warn error',
    'error fatal',
  ]);

  const next = await start();
  next.asyncStorageLog('verbose', 'after the restart');
  expect((await next.getAllLoggs()).at(-1)).toMatchObject({ message: 'after the restart', level: 'debug' });
  expect(await next.getAllLoggs()).toHaveLength(7);
});

test('the newest 2000 rows are kept, and fewer where the storage is full', async () => {
  const log = await start();
  for (let number = 1; number <= 2100; number += 1) log.asyncStorageLog('log', `${number}`);
  await log.flushLog();
  expect(messages(stored())).toHaveLength(2000);
  expect(messages(stored())[0]).toBe('101');

  const write = Storage.prototype.setItem;
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, value) {
    if (value.length > 100_000) throw new DOMException('Full', 'QuotaExceededError');
    write.call(this, key, value);
  });
  log.asyncStorageLog('log', 'last');
  await log.flushLog();
  expect(messages(stored()).at(-1)).toBe('last');
  expect(stored().length).toBeGreaterThan(100);
  expect(await log.getAllLoggs()).toHaveLength(2000);
});

test('the last line before the app is killed is there at the next start, and was stored without the others', async () => {
  const log = await start();
  for (let number = 1; number <= 2000; number += 1) log.asyncStorageLog('log', `${number}`);
  // An iPhone reports twice that its user leaves the app.
  await log.flushLog();
  await log.flushLog();
  const write = vi.spyOn(Storage.prototype, 'setItem');
  log.asyncStorageLog('error', 'the last words');
  await vi.waitFor(() => expect(write).toHaveBeenCalled());
  expect(write.mock.calls.map(([, value]) => value.length)).toEqual([expect.toSatisfy((length) => length < 500)]);

  const next = await start();
  expect(messages(await next.getAllLoggs()).slice(-2)).toEqual(['2000', 'the last words']);
  // Now the app is killed between two writes.
  vi.spyOn(Storage.prototype, 'removeItem').mockImplementation(() => {});
  await next.flushLog();
  expect(messages(await (await start()).getAllLoggs()).slice(-2)).toEqual(['2000', 'the last words']);
});

test('an access token is masked in the log', async () => {
  const log = await start();
  log.asyncStorageLog('log', 'wss://hub.example/x?access_token=abc.def&id=7');
  expect(messages(await log.getAllLoggs())).toEqual(['wss://hub.example/x?access_token=***&id=7']);
});

test('the upload brings the rows since the mark, and succeeds only when the chat took them', async () => {
  const log = await start();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-05-06T07:08:09.010Z') });
  log.asyncStorageLog('log', 'before');
  await log.setLastSlackLogTimestamp(new Date());
  vi.setSystemTime('2024-05-06T07:08:10Z');
  log.asyncStorageLog('log', 'after & with ünusual + signs');
  await log.uploadSlackLogs('Test');

  const [post] = sandbox.controls.chatPosts();
  const { logsBundle } = JSON.parse(post?.text ?? '');
  expect(logsBundle).toEqual([
    expect.objectContaining({ message: 'after & with ünusual + signs', sourceName: 'Test', applicationBuild: '1' }),
  ]);
  expect(logsBundle[0]).not.toHaveProperty('color');

  sandbox.controls.dropRequests('/chat');
  await expect(log.uploadSlackLogs('Test')).rejects.toThrow('Network request failed');
});

test('the log file begins with the installation and has one line for each row', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-05-06T07:08:09.010Z') });
  const log = await start();
  log.asyncStorageLog('log', 'one\r\ntwo');
  const { fileMetadata } = await log.rollLogFile();
  expect(fileMetadata?.name).toBe('kelt-connect-logs-debug-2024-05-06T07.08.09.010Z.txt');
  const { files } = await import('../../../device/files');
  const text = await files.readText(fileMetadata?.path ?? '');
  expect(text).toMatch(/^\[2024-05-06T07:08:09.010Z\]\[log\]\[InstallationInfo\] activeModuleId: 0{24}\r\n/);
  expect(text).toMatch(/\[log\]onetwo\r\n$/);
});
