import '@testing-library/jest-dom/vitest';
import 'fake-indexeddb/auto';
import { Blob, File } from 'node:buffer';
import { webcrypto } from 'node:crypto';
import { cleanup, configure } from '@testing-library/react';
import { afterEach, expect, vi } from 'vitest';
import { coreLocales } from '../application/frame/texts';
import { injectLocale, missingText, registerLocales } from '../base/texts';

// jsdom brings byte arrays of its own, which Node's encoders and libraries do not know as theirs.
globalThis.Uint8Array = Object.getPrototypeOf(Buffer);
globalThis.ArrayBuffer = new TextEncoder().encode().buffer.constructor as ArrayBufferConstructor;

if (!globalThis.crypto?.subtle) vi.stubGlobal('crypto', webcrypto);

if (typeof window !== 'undefined') {
  // Forms and files of jsdom are none that Node's `fetch` can send.
  const form = await new Response(new URLSearchParams()).formData();
  Object.assign(globalThis, { Blob, File, FormData: form.constructor });

  globalThis.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
  window.matchMedia ??= (query: string) =>
    ({ matches: false, media: query, addEventListener: () => {}, removeEventListener: () => {} }) as never;
}

for (const locale of coreLocales) injectLocale(locale, true);
registerLocales();

// Other tests keep the machine busy: whoever waits for something waits long enough.
const PATIENCE = 10_000;
configure({ asyncUtilTimeout: PATIENCE });
const { waitFor } = vi;
vi.waitFor = (condition, options = PATIENCE) => waitFor(condition, options);

afterEach(cleanup);

// Most keys are put together where they are used: only who shows a text finds out that it is missing.
const missing = new Set<string>();
// What a server or another text says is drawn the same way, and is no key.
missingText.noticed = (key) => /^[A-Z]\w*(\.\w+)+$/.test(key) && missing.add(key);
afterEach(() => {
  const keys = [...missing];
  missing.clear();
  expect(keys, 'texts that nobody has written').toEqual([]);
});
