import '@testing-library/jest-dom/vitest';
import 'fake-indexeddb/auto';
import { webcrypto } from 'node:crypto';
import { cleanup, configure } from '@testing-library/react';
import { afterEach, vi } from 'vitest';
import { coreLocales } from '../application/frame/texts';
import { injectLocale, registerLocales } from '../base/texts';

// jsdom brings byte arrays of its own, which Node's encoders and libraries do not know as theirs.
globalThis.Uint8Array = Object.getPrototypeOf(Buffer);
globalThis.ArrayBuffer = new TextEncoder().encode().buffer.constructor as ArrayBufferConstructor;

if (!globalThis.crypto?.subtle) vi.stubGlobal('crypto', webcrypto);

if (typeof window !== 'undefined') {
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
