import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { failStorage } from '../disk/testing/storage';
import { files } from '../files';
import { downloadFile } from '.';

const PATH = '/temporary/file';
const body = Buffer.alloc(300_000, 'content');

const routes: Record<string, RequestListener> = {
  '/moved': (_, answer) => answer.writeHead(302, { Location: '/whole' }).end(),
  '/whole': (_, answer) => answer.writeHead(200, { Checksum: 'ABC', 'Content-Length': body.length }).end(body),
  '/empty': (_, answer) => answer.writeHead(200).end(),
  '/refused': (_, answer) => answer.writeHead(500).end('an error page'),
  '/cut': (_, answer) => {
    answer.writeHead(200, { 'Content-Length': body.length });
    answer.write(body.subarray(0, 1000), () => answer.destroy());
  },
  '/silent': (_, answer) => {
    answer.writeHead(200, { 'Content-Length': body.length });
    answer.write(body.subarray(0, 1000));
  },
  // This takes longer than the time without data that is allowed.
  '/slow': async (_, answer) => {
    answer.writeHead(200);
    for (let part = 0; part < 6; part += 1) {
      answer.write('part');
      await new Promise((resolve) => setTimeout(resolve, 200));
    }
    answer.end();
  },
};

let server: Server;
let address: string;

beforeAll(async () => {
  server = createServer((call, answer) => routes[call.url ?? '']?.(call, answer));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => files.write(PATH, 'old'));

test('writes the body and hands over what the answer says', async () => {
  const onProgress = vi.fn();
  const answer = await downloadFile({ url: `${address}/moved`, path: PATH, onProgress });
  expect([answer.status, answer.url, answer.headers.get('checksum')]).toEqual([200, `${address}/whole`, 'ABC']);
  expect(Buffer.compare(await files.read(PATH), body)).toBe(0);
  expect(onProgress.mock.calls.length).toBeLessThanOrEqual(10);
  expect(onProgress).toHaveBeenLastCalledWith(body.length, body.length);
});

test('takes an empty body, and a slow one', async () => {
  await downloadFile({ url: `${address}/empty`, path: PATH });
  expect(await files.size(PATH)).toBe(0);
  await downloadFile({ url: `${address}/slow`, path: PATH, timeout: 1000 });
  expect(await files.readText(PATH)).toBe('part'.repeat(6));
});

test('an error answer makes no file', async () => {
  expect(await downloadFile({ url: `${address}/refused`, path: PATH })).toMatchObject({ ok: false, status: 500 });
  expect(await files.readText(PATH)).toBe('old');
});

test.each([
  ['is cut off', '/cut', /./],
  ['falls silent', '/silent', /no data/],
])('a body that %s leaves no file', async (_, path, message) => {
  await expect(downloadFile({ url: address + path, path: PATH, timeout: 150 })).rejects.toThrow(message);
  expect(await files.exists(PATH)).toBe(false);
});

test('a full storage says so and leaves no file', async () => {
  const download = downloadFile({ url: `${address}/whole`, path: PATH, onProgress: () => failStorage() });
  await expect(download).rejects.toThrow('ENOSPC');
  expect(await files.exists(PATH)).toBe(false);
});
