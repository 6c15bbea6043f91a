import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

/** The app's bundler turns a `.wasm` import into an address. Here it becomes the bytes, since no server runs. */
const wasmBytes = {
  name: 'wasm-bytes',
  enforce: 'pre' as const,
  load: (id: string) =>
    id.endsWith('.wasm')
      ? `import { readFileSync } from 'node:fs'; export default new Uint8Array(readFileSync(${JSON.stringify(id)}));`
      : undefined,
};

/**
 * Both the app and the sandbox make a database's key in a thousand rounds, not in 256,000: those take more time than all
 * else that such a test does. The flows in the browser have them all.
 */
const quickKeys = {
  name: 'quick-keys',
  enforce: 'pre' as const,
  transform: (code: string, id: string) =>
    id.includes('/sqlite') ? code.replace('PRAGMA legacy = 4', '$&; PRAGMA kdf_iter = 1000') : undefined,
};

/** Windows has other separators. */
const inOneForm = (path: string) => path.replaceAll('\\', '/');

const page = readFileSync('docs/a-new-screen.md', 'utf8');
/** The files that the page shows, each below its name. */
const shown = new Map(
  [...page.matchAll(/^`(application\/\S+)`\n\n```tsx?\n(.*?)^```$/gms)].map(([, name = '', code]) => [
    inOneForm(resolve(name)),
    code,
  ]),
);

/** They are tested as if they stood where the page puts them: whoever copies that screen has one that works. */
const shownInDocs = {
  name: 'shown-in-docs',
  enforce: 'pre' as const,
  resolveId(source: string, importer = '') {
    const path = inOneForm(resolve(importer, '..', source));
    return ['', '.ts', '.tsx', '/index.ts'].map((ending) => path + ending).find((name) => shown.has(name));
  },
  load: (id: string) => shown.get(id),
};

export default defineConfig({
  plugins: [wasmBytes, quickKeys, shownInDocs],
  define: { __DEV__: 'true' },
  resolve: {
    alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
    // The packages' module builds: their other ones ask Node for the phone's react-native.
    mainFields: ['browser', 'module', 'main'],
    extensions: ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
  },
  test: {
    globals: true,
    environment: 'jsdom',
    setupFiles: ['./test/setup.ts'],
    include: ['{application,base,components,device,docs,sandbox,scripts}/**/*.test.{ts,tsx}'],
    server: { deps: { inline: true } },
    restoreMocks: true,
    // The whole of what a test expected and saw.
    chaiConfig: { truncateThreshold: 0 },
    // What a green test logs helps nobody.
    silent: 'passed-only',
    // Vitest takes a line that is logged while a worker closes for an error. It says nothing about the app.
    onUnhandledError: ({ message }) => !message.includes('"onUserConsoleLog" was pending'),
    // Vitest keeps one core free. Of two, that is half, and the tests take minutes longer.
    maxWorkers: '100%',
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
