const importModule = require('expo/internal/async-require-module');

/**
 * Carries out each `import()` of the app. What several of the parts loaded later have in common lies in a file of its
 * own, which the page of a browser names (`scripts/build.ts`). It comes with the first of them, not at the start.
 */
const shared = globalThis.document?.querySelector('meta[name="shared-code"]')?.content;

let loading;

function loadShared() {
  loading ??= globalThis.__loadBundleAsync(shared).catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

module.exports = Object.assign(
  (...module) => (shared ? loadShared().then(() => importModule(...module)) : importModule(...module)),
  importModule,
);
