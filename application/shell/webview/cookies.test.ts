import { cookies } from '../../../device/cookies';
import { isKalborHost, passJSessionCookieToOryginalUrl } from './KalborCookiesHandler';

const page = 'https://kalbor.tolvane.example:8443/sites/7';
const origin = 'https://kalbor.tolvane.example:8443';

test.each([
  [
    'the session of the page',
    { JSESSIONID: { value: 'secret' }, other: { value: 'x' } },
    [[origin, 'JSESSIONID', 'secret']],
  ],
  ['nothing of a page without a session', { other: { value: 'x' } }, []],
])('the root of the site gets %s, and the log no value', async (_case, held, passed) => {
  vi.spyOn(cookies, 'get').mockResolvedValue(held as never);
  const set = vi.spyOn(cookies, 'set').mockResolvedValue();
  const lines = (['debug', 'info'] as const).map((name) => vi.spyOn(console, name).mockImplementation(() => {}));
  await passJSessionCookieToOryginalUrl(page, new URL(page).origin);
  expect(set.mock.calls).toEqual(passed);
  expect(JSON.stringify(lines.map(({ mock }) => mock.calls))).not.toContain('secret');
});

test('cookies are only copied for pages of the site-management application', () => {
  expect([page, 'https://other.example/'].map(isKalborHost)).toEqual([true, false]);
});
