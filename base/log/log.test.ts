import { config } from '../config';
import { Logger, type LogLevel } from './Logger';
import { maskSecrets } from './maskSecrets';
import { recurringLog } from './recurringLog';

class Named {
  constructor(readonly name: string) {}
  toString() {
    return `Named ${this.name}`;
  }
}

const CHANNELS = ['debug', 'info', 'log', 'warn', 'error', 'dir'] as const;
let written: unknown[][];

beforeEach(() => {
  written = [];
  for (const channel of CHANNELS) {
    vi.spyOn(console, channel).mockImplementation((...values: unknown[]) => {
      written.push([channel, ...values]);
    });
  }
});

test.each<[LogLevel | 'log' | 'dir', number, string]>([
  ['trace', 0, 'debug'],
  ['debug', 1, 'debug'],
  ['info', 2, 'info'],
  ['log', 2, 'log'],
  ['warn', 3, 'warn'],
  ['error', 4, 'error'],
])('%s is written from its level on, and nothing that is empty', (method, level, channel) => {
  const logger = new Logger('Tag');
  for (const minimum of [level, level + 1]) {
    vi.spyOn(config, 'MINIMAL_LOG_LEVEL', 'get').mockReturnValue(minimum);
    for (const message of ['text', '', undefined, 0, false]) logger[method](message);
  }
  expect(written).toEqual([[channel, '[Tag] text']]);
});

test.each([
  [new Error('Broken'), '{}', 'Broken'],
  [new Error(''), '{}', '{}'],
  [{ status: 500 }, '{"status":500}', '{"status":500}'],
  [{ message: 'Late' }, '{"message":"Late"}', 'Late'],
  [new Named('x'), '{"name":"x"}', 'Named x'],
  ['text', 'text', 'text'],
])('%s reads as %s, and as %s where an error is expected', (value, plain, error) => {
  expect([Logger.formatLog(value), Logger.formatErrorLog(value)]).toEqual([plain, error]);
});

test('a record that contains itself can be logged', () => {
  const record: Record<string, unknown> = {};
  record.self = record;
  new Logger('').info(record);
  expect(written).toEqual([['info', '[object Object]']]);
});

test('repeated work logs a failure once, until another one comes or the work succeeds', () => {
  const log = recurringLog(new Logger('Tag'), 'sending');
  const other = recurringLog(new Logger('Tag'), 'asking');
  for (const failure of ['no network', 'no network', 'no service', 'no network']) log.warn(failure);
  other.warn('no network');
  for (const _ of ['once', 'and again']) log.hasWorked();
  for (const attempt of [log, other]) attempt.warn('no network');
  expect(written.map(([, line]) => line)).toEqual([
    '[Tag] no network',
    '[Tag] no service',
    '[Tag] no network',
    '[Tag] Works again',
    '[Tag] no network',
  ]);
});

test('an object is shown whole after a dated line', () => {
  new Logger('').infoDir('Answer', { status: 200 });
  expect(written).toEqual([
    ['info', expect.stringMatching(/\d.* Answer$/)],
    ['debug', 'Object:'],
    ['dir', { status: 200 }],
  ]);
});

const token = `eyJhbGciOiJSUzI1NiJ9.${'eyJzdWIiOiJYIn0'}.c2lnbmF0dXJl`;
const hidden = 'a1b2'.repeat(5);

test.each([
  [`WebSocket connected to wss://host/hub?id=1&access_token=${hidden}&x=2`, 'access_token=***&x=2'],
  [JSON.stringify({ body: JSON.stringify({ pin: hidden, ship: 'to' }) }), '\\"pin\\":\\"***\\",\\"ship\\":\\"to\\"'],
  [`{"KELT_Authorization":"Bearer ${hidden}","vantor-origin":"mobile"}`, 'Bearer ***","vantor-origin":"mobile"}'],
  [`grant_type=refresh_token&refresh_token=${hidden}&client_secret=${hidden}`, '&refresh_token=***&client_secret=***'],
  [`Set-Cookie: NSC_TMAS=${hidden}; NSC_TMAA=${hidden}`, 'Set-Cookie: ***'],
  [`{"NSC_TMAS":"${hidden}","user":"X"}`, '{"NSC_TMAS":"***","user":"X"}'],
  [`https://files.example/a.apk?sig=${hidden}%3D&sp=r`, '?sig=***&sp=r'],
  [`token ${token}, next`, 'token ***, next'],
])('%s is written without its secret', (line, expected) => {
  expect(maskSecrets(line)).toContain(expected);
  expect(maskSecrets(line)).not.toMatch(/a1b2|eyJ/);
});

test.each([
  'Request on address: https://host/api/ping?shipping=1, with params: {"method":"GET","part":"KRC 161"}',
  'Cookies for https://a.example are: NSC_TMAS, JSESSIONID',
  'Access token refreshed. Shipping: 12',
])('"%s" stays as it is', (line) => {
  expect(maskSecrets(line)).toBe(line);
});
