import type { BrowserContext, Page, Request, Response } from 'playwright-core';

/** The values of these fields are secret, in requests and in answers. */
const IS_SECRET = /token(?!Endpoint)|secret|^pin$|encryptionKey|^code$|code_verifier/i;
/** Shorter values would also appear in ordinary texts. */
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

/** Collects all secrets that a phone sends and receives, and all that it logs, to find out whether one was logged. */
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
    // The answers of a page that closes cannot be read any more.
    reading.push(response.text().then(learn, () => undefined));
  });
  context.on('console', (message) => {
    // The browser itself reports a lost connection with its address and token. This line is not in the app's log.
    if (!message.text().startsWith('WebSocket connection to ')) lines.push(message.text());
  });

  return {
    /**
     * The lines of the console and the device log, and the stored items, that contain a secret. A secret is one that
     * was sent or received, or one that the user typed.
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
