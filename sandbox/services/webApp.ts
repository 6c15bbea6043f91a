import { createHash } from 'node:crypto';
import { readFileSync, statSync } from 'node:fs';
import { join, normalize } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { getMimeType } from 'hono/utils/mime';
import type { Env } from '../service';
import { page } from './page';

/** The build puts a hash into these names, so the content of such a file never changes. */
const IS_HASHED = /[.-][0-9a-f]{32}[.@]/;
const IS_COMPRESSIBLE = /\.(html|js|css|json|map|svg|txt|ttf|wasm|ico)$/;

interface Served {
  readonly changed: number;
  readonly etag: string;
  readonly plain: Buffer;
  readonly br?: Buffer;
  readonly gzip?: Buffer;
}

const brotli = (plain: Buffer) =>
  brotliCompressSync(plain, {
    params: { [constants.BROTLI_PARAM_QUALITY]: 5, [constants.BROTLI_PARAM_SIZE_HINT]: plain.length },
  });

const changeOf = (file: string) => {
  const stat = statSync(file, { throwIfNoEntry: false });
  return stat?.isFile() ? stat.mtimeMs : undefined;
};

/** Serves the exported web app like a production host: compressed, and with hashed files that stay in the cache. */
export function webApp(folder: string, address: string) {
  const cache = new Map<string, Served>();

  const load = (file: string, changed: number): Served => {
    const known = cache.get(file);
    if (known?.changed === changed) return known;
    const plain = readFileSync(file);
    const etag = `"${createHash('sha256').update(plain).digest('base64url')}"`;
    const compressed = IS_COMPRESSIBLE.test(file) ? { br: brotli(plain), gzip: gzipSync(plain) } : {};
    const served = { changed, etag, plain, ...compressed };
    cache.set(file, served);
    return served;
  };

  return new Hono<Env>().get('*', (call) => {
    // Use one name for this machine: cookies, and the way back from the identity provider, belong to a name.
    const { hostname, pathname, search } = new URL(call.req.url);
    if (hostname === '127.0.0.1') return call.redirect(address + pathname + search);

    // Normalised from the root, so that ".." cannot lead out of the folder.
    const asked = join(folder, normalize(decodeURIComponent(call.req.path)));
    // An address without a file is that of a screen, and one page draws all screens.
    const file = changeOf(asked) ? asked : join(folder, 'index.html');
    const changed = changeOf(file);
    if (!changed) {
      const hint = html`<h1>No web app yet</h1><p>Build it with "npm start", then load this page again.</p>`;
      return call.html(page('No web app yet', hint), 503);
    }

    const served = load(file, changed);
    const accepted = call.req.header('Accept-Encoding') ?? '';
    const encoding = (['br', 'gzip'] as const).find((name) => accepted.includes(name) && served[name]);
    call.header('Content-Type', getMimeType(file) ?? 'application/octet-stream');
    call.header('Cache-Control', IS_HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
    call.header('ETag', served.etag);
    call.header('Vary', 'Accept-Encoding');
    if (call.req.header('If-None-Match') === served.etag) return call.body(null, 304);
    if (encoding) call.header('Content-Encoding', encoding);
    return call.body(new Uint8Array((encoding && served[encoding]) ?? served.plain));
  });
}
