import type { BrowserContext, Page, Request, Response } from 'playwright-core';

/** Fields of requests and answers whose values nobody else may read. */
const IS_SECRET = /token(?!Endpoint)|secret|^pin$|encryptionKey|^code$|code_verifier/i;
/** Shorter ones stand in any text. */
const SHORTEST = 6;

const LOOKS_SECRET = [/\beyJ[\w-]{10,}\.[\w-]+/, /\$2[aby]\$\d\d\$[./\w]{53}/, /\bBearer [\w-]{6,}/i];

function* fieldsOf(value: unknown): Generator<[string, string]> {
  if (typeof value !== 'object' || value === null) return;
  for (const [name, inner] of Object.entries(value)) {
    if (typeof inner === 'string') yield [name, inner];
    else yield* fieldsOf(inner);
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return Object.fromEntries(new URLSearchParams(text));
  }
}

/** Listens to everything that a phone sends, keeps and writes, to find out whether a secret reached its log. */
export function watchSecrets(context: BrowserContext) {
  const secrets = new Set<string>();
  const lines: string[] = [];
  const reading: Promise<unknown>[] = [];

  const learn = (text: string) => {
    for (const [name, value] of fieldsOf(parse(text))) {
      if (IS_SECRET.test(name) && value.length >= SHORTEST) secrets.add(value);
    }
  };
  context.on('request', (request: Request) => learn(request.postData() ?? ''));
  const learnCookies = (headers: string[]) => {
    for (const header of headers) {
      const [, value = ''] = /^[^=]+=([^;]*)/.exec(header) ?? [];
      if (value.length >= SHORTEST) secrets.add(value);
    }
  };
  context.on('response', (response: Response) => {
    reading.push(response.headerValues('set-cookie').then(learnCookies, () => undefined));
    if (!response.headers()['content-type']?.includes('json')) return;
    // A page that closes takes its answers along.
    reading.push(response.text().then(learn, () => undefined));
  });
  context.on('console', (message) => {
    // The browser's own word on a lost connection names its address, token and all. It reaches no log of the app.
    if (!message.text().startsWith('WebSocket connection to ')) lines.push(message.text());
  });

  return {
    /**
     * The lines of console and device log, and the key-value items, that give a secret away: one that travelled over
     * the network, or one of those that were typed.
     */
    found: async (page: Page, typed: Iterable<string>): Promise<string[]> => {
      await Promise.all(reading);
      const items = await page.evaluate(() => Object.entries(localStorage).map((item) => item.join(': ')));
      const known = [...secrets, ...typed];
      return [...lines, ...items.flatMap((item) => item.split('},{'))].filter(
        (line) => known.some((secret) => line.includes(secret)) || LOOKS_SECRET.some((look) => look.test(line)),
      );
    },
  };
}
