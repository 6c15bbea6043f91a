import '@testing-library/jest-dom/vitest';
import 'fake-indexeddb/auto';
import { Blob, File } from 'node:buffer';
import { webcrypto } from 'node:crypto';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { cleanup, configure, getConfig } from '@testing-library/react';
import { afterEach, expect, vi } from 'vitest';
import { coreLocales } from '../application/frame/texts';
import { injectLocale, missingText, registerLocales } from '../base/texts';

// jsdom has byte arrays of its own, which Node's encoders and libraries do not accept.
globalThis.Uint8Array = Object.getPrototypeOf(Buffer);
globalThis.ArrayBuffer = new TextEncoder().encode().buffer.constructor as ArrayBufferConstructor;

if (!globalThis.crypto?.subtle) vi.stubGlobal('crypto', webcrypto);

if (typeof window !== 'undefined') {
  // Node's `fetch` cannot send the forms and files of jsdom.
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

// Wait long enough: other tests keep the machine busy.
const PATIENCE = 20_000;
const { asyncWrapper } = getConfig();
configure({
  asyncUtilTimeout: PATIENCE,
  asyncWrapper: async (work) => {
    const result = await asyncWrapper(work);
    // What was just drawn hears no press before React has run its effects. On a busy machine a test could be quicker.
    await nextTurn();
    return result;
  },
});
const { waitFor } = vi;
vi.waitFor = (condition, options = PATIENCE) => waitFor(condition, options);

afterEach(cleanup);

// Most keys are built where they are used, so a missing text only turns up when it is shown.
const missing = new Set<string>();
// Texts from the server are drawn the same way. They do not look like keys.
missingText.noticed = (key) => /^[A-Z]\w*(\.\w+)+$/.test(key) && missing.add(key);
afterEach(() => {
  const keys = [...missing];
  missing.clear();
  expect(keys, 'texts that nobody has written').toEqual([]);
});
