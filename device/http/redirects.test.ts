import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { followRedirects } from './followRedirects';

const servers: Server[] = [];
afterAll(() => {
  for (const server of servers) server.close();
});

/** A server that answers with the request it got, or redirects to the address behind "?to=". */
async function serve(): Promise<string> {
  const server = createServer(async ({ url = '', method, headers }, answer) => {
    const { searchParams, pathname } = new URL(url, 'http://host');
    const to = searchParams.get('to');
    if (to) answer.writeHead(Number(pathname.slice(1)), { Location: to }).end();
    else answer.end(JSON.stringify([method, headers['vantor-origin'], headers.kelt_authorization, headers.cookie]));
  });
  servers.push(server);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

const [platform, stranger] = await Promise.all([serve(), serve()]);

test.each([
  ['the same host', 302, '/there', 'GET', true],
  ['the same host, body and all', 307, '/there', 'POST', true],
  ['another host', 302, `${stranger}/sign-in`, 'GET', false],
  ['another host, body and all', 308, `${stranger}/sign-in`, 'POST', false],
  ['another host and back', 302, `${stranger}/302?to=${platform}/there`, 'GET', false],
])('a redirect to %s takes the token along only within one host', async (_, status, to, method, isKnown) => {
  const answer = await followRedirects(`${platform}/${status}?to=${encodeURIComponent(to)}`, {
    method: 'POST',
    body: '{}',
    headers: { 'vantor-origin': 'mobile', KELT_Authorization: 'Bearer mine', Cookie: 'session=mine' },
  });
  expect(answer.url).toBe(new URL(to.replace(/^.*to=/, ''), platform).href);
  expect(await answer.json()).toEqual([
    method,
    'mobile',
    ...(isKnown ? ['Bearer mine', 'session=mine'] : [null, null]),
  ]);
});

test('redirects without an end are given up', async () => {
  const circle = vi.fn(async () => new Response(null, { status: 302, headers: { Location: '/again' } }));
  vi.stubGlobal('fetch', circle);
  await expect(followRedirects(platform, {})).rejects.toThrow('Redirected too often');
  vi.unstubAllGlobals();
});
