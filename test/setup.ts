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

// A screen's code is loaded when it is first opened, and other tests keep the machine busy.
configure({ asyncUtilTimeout: 10_000 });

afterEach(cleanup);
