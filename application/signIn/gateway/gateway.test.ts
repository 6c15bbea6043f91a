import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { extractSAMLData, finishLogOffs, KalborAuthorizer, NetScalerSession } from '.';
import { startMaintainingSession, stopMaintainingSession } from './watchdog';

/** The cookies of a phone. Unlike those of a browser, the app can read them. */
const jar = vi.hoisted(() => new Map<string, Record<string, { value: string }>>());
vi.mock('../../../device/cookies', () => ({
  cookies: {
    isReadable: true,
    get: async (url: string) => jar.get(url) ?? {},
    clearAll: async () => jar.clear(),
  },
}));

const offerLogin = vi.hoisted(() => vi.fn());
vi.mock('../../frame/requests/offerLogin', async (original) => ({ ...(await original<object>()), offerLogin }));

const { VANTOR_URL: platform, NETSCALER_URL: gateway, MAINTAIN_SESSION_PING_ENDPOINT: ping } = config.netScaler;
const SESSION = { NSC_TMAS: { value: 'session' } };

type Answer = Response | Promise<Response>;
const requests: { url: string; body: string; headers: Headers }[] = [];

/** Answers each request by the end of its address. An address that is not listed gets an empty page. */
function script(lines: Readonly<Record<string, (init: RequestInit) => string | Answer>>) {
  requests.length = 0;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit = {}) => {
    const { body, headers } = init;
    requests.push({ url, body: String(body ?? ''), headers: new Headers(headers) });
    const line = Object.entries(lines).find(([end]) => url.endsWith(end));
    const answer = line?.[1](init) ?? '';
    return typeof answer === 'string' ? new Response(answer) : answer;
  });
}

const asked = () => requests.map(({ url }) => url.replace(platform, 'P').replace(gateway, 'G'));
const authenticated = () => new Response('', { headers: { 'vantor-authenticated': 'true' } });

beforeEach(() => jar.clear());
afterEach(() => vi.unstubAllGlobals());

test.each([
  ['<input type="hidden" name="SAMLResponse" value="a&#x2B;b&#43;c&amp;d=="/>', 'a+b+c&d=='],
  ['<INPUT VALUE=plain NAME=SAMLResponse>', 'plain'],
  [`<input name='SAMLResponse' value='first'><input value="a > b" name="SAMLResponse">`, 'a > b'],
  [`<input name="SAMLResponse" value="real"><!-- <input name="SAMLResponse" value="note"> -->`, 'real'],
  [`<script>'<input name="SAMLResponse" value="script">'</script>`, undefined],
  ['<input name="SAMLResponse">', undefined],
])('the page %s holds %s', (html, value) => {
  expect(extractSAMLData(html, ['SAMLResponse', 'RelayState'])).toEqual(value ? { SAMLResponse: value } : {});
});

describe('the sign-in at a production gateway', () => {
  const inputs = (fields: Record<string, string>) =>
    `<form>${Object.entries(fields).map(([name, value]) => `<input type="hidden" name="${name}" value="${value}">`)}</form>`;
  const answer = (inner: string) => `<?xml version="1.0"?><AuthenticateResponse>${inner}</AuthenticateResponse>`;

  const road = {
    [platform]: () => inputs({ SAMLRequest: 'question', RelayState: 'state' }),
    '/saml/login': () => {
      jar.set(gateway, { NSC_TASS: { value: 'first' } });
      return '';
    },
    '/doAuthentication.do': () => answer('<Result>success</Result><RedirectURL>https://gateway/next</RedirectURL>'),
    '/next': () => inputs({ SAMLResponse: 'assertion', RelayState: 'state' }),
    '/cgi/samlauth': () => {
      jar.set(platform, SESSION);
      return '';
    },
  };
  const signIn = () => new KalborAuthorizer(platform, gateway).authorize('user', 'secret', '123456');

  test('walks from the platform to the gateway and back', async () => {
    script(road);
    expect(await signIn()).toMatchObject({ errors: [], credentialsInvalid: false, netScalerError: false });
    expect(asked()).toEqual([
      'P',
      'G/saml/login',
      'G/nf/auth/getAuthenticationRequirements.do',
      'G/nf/auth/doAuthentication.do',
      'https://gateway/next',
      'P/cgi/samlauth',
    ]);
    expect(requests[3]?.body).toBe(
      'login=user&passwd=secret&passwd1=123456&loginBtn=Log%20On&domain=External&StateContext=',
    );
    expect(requests[4]?.headers.get('Cookie')).toBe('NSC_TASS=first;');
  });

  const refusal = `<AuthenticationRequirements><Requirements><Requirement><Credential><ID>ERROR</ID></Credential>
    <Label><Text>Wrong password</Text></Label></Requirement></Requirements></AuthenticationRequirements>`;

  test.each([
    ['the platform asks nothing', { [platform]: () => '<p>Out of order</p>' }, 'netScalerError', 1],
    ['the password is wrong', { '/doAuthentication.do': () => answer(refusal) }, 'credentialsInvalid', 4],
    [
      'a code is missing',
      { '/doAuthentication.do': () => answer('<Result>more-info</Result>') },
      'securityCodeInvalid',
      4,
    ],
    ['the answer lacks its state', { '/next': () => inputs({ SAMLResponse: 'assertion' }) }, 'netScalerError', 5],
    ['no session comes', { '/cgi/samlauth': () => inputs({ SAMLResponse: 'assertion' }) }, 'netScalerError', 6],
  ])('ends when %s, and the log holds no secret', async (_, change, flag, steps) => {
    const error = vi.spyOn(Logger.prototype, 'error');
    script({ ...road, ...change });
    const result = await signIn();
    expect(result).toMatchObject({ [flag]: true, errors: [expect.stringContaining('wrong credentials')] });
    expect(requests).toHaveLength(steps);
    expect(error).toHaveBeenCalled();
    expect(JSON.stringify(error.mock.calls)).not.toMatch(/assertion|secret|123456/);
  });
});

describe('the sign-in at a test gateway', () => {
  const signIn = () => new NetScalerSession().doAuthentication('user', 'secret', '123456', 'Employee');

  test('sends the code that the gateway asks for, and tries twice', async () => {
    let pings = 0;
    script({
      // The first two pings come from the log-offs before each try.
      '/ping': () => (++pings === 4 ? authenticated() : ''),
      '/doAuthentication.do': () => '<AuthenticateResponse><Result>more-info</Result></AuthenticateResponse>',
    });
    expect(await signIn()).toMatchObject({ errors: [] });
    const forms = requests.filter(({ url }) => url.endsWith('/doAuthentication.do')).map(({ body }) => body);
    const login = 'login=user&passwd=secret&passwd1=123456&loginBtn=Log%20On&domain=Employee&StateContext=';
    const code = 'passwd=123456&loginBtn=Log%20On&StateContext=';
    expect(forms).toEqual([login, code, login, code]);
  });

  test('does not follow an invalid address', async () => {
    script({
      '/doAuthentication.do': () =>
        '<AuthenticateResponse><Result>more-info</Result><RedirectURL>HTTPS://x</RedirectURL></AuthenticateResponse>',
    });
    await expect(signIn()).rejects.toThrow('Unable to authenticate with Netscaler: user');
    expect(asked().filter((url) => url.endsWith('.do'))).toHaveLength(2);
  });
});

describe('signing out', () => {
  test.each([
    ['a live session', () => authenticated(), 2],
    ['no network', () => Promise.reject(new TypeError('Network request failed')), 1],
  ])('with %s leaves no cookie behind', async (_, answer, calls) => {
    jar.set(platform, SESSION);
    script({ '/ping': answer });
    await new NetScalerSession().doLogoff();
    expect(jar.size).toBe(0);
    expect(requests).toHaveLength(calls);
  });

  test.each([
    ['the platform knows the user', [platform, gateway], ['P/cgi/tmlogout']],
    ['only the gateway does', [gateway], ['G/cgi/tmlogout']],
    ['nobody does', [], []],
  ])('at a production gateway where %s ends one session, and all cookies go', async (_, known, calls) => {
    for (const url of known) jar.set(url, SESSION);
    script({});
    expect(await new KalborAuthorizer(platform, gateway).logout()).toBe(true);
    expect(asked()).toEqual(calls);
    expect(jar.size).toBe(0);
  });

  test('does not delete the cookies of the next session when the gateway is slow', async () => {
    vi.useFakeTimers();
    jar.set(platform, SESSION);
    script({
      '/ping': authenticated,
      '/doLogoff.do': ({ signal }) =>
        new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason))),
    });
    const loggedOff = new NetScalerSession().doLogoff();
    const free = finishLogOffs();
    await vi.advanceTimersByTimeAsync(3000);
    await free;
    expect(jar.size).toBe(0);

    jar.set(platform, { NSC_TMAS: { value: 'next' } });
    await loggedOff;
    expect(jar.get(platform)).toEqual({ NSC_TMAS: { value: 'next' } });
    vi.useRealTimers();
  });
});

const pageOf = (url: string) => Object.defineProperty(new Response('<html>'), 'url', { value: url });

test('the session is kept alive until the gateway says that it has expired, and then the user is told', async () => {
  vi.useFakeTimers();
  const answers: (() => Answer)[] = [
    authenticated,
    () => Promise.reject(new TypeError('Network request failed')),
    () => new Response('<html>', { status: 502 }),
    () => new Response('Too many requests', { status: 429 }),
    () => new Response('<html>', { status: 404 }),
    () => pageOf('https://hotel.example/welcome'),
    () => pageOf(`${gateway}/login`),
  ];
  script({ '/ping': () => answers.shift()?.() ?? '<html>' });
  startMaintainingSession(60_000);
  startMaintainingSession(1000);
  await vi.advanceTimersByTimeAsync(6000);
  expect(offerLogin).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(54_000);
  expect(offerLogin).toHaveBeenCalledOnce();
  expect(asked()).toEqual(Array(7).fill(ping.replace(platform, 'P')));

  startMaintainingSession(1000);
  const stopped = vi.fn();
  stopMaintainingSession(stopped);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(stopped).toHaveBeenCalledOnce();
  expect(requests).toHaveLength(7);
  vi.useRealTimers();
});
