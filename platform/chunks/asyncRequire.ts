// The bundler calls this module itself, so it is written in the bundler's own module form.
const bundlersOwn = require('expo/internal/async-require-module');
const { loadSharedCodeFor }: typeof import('./sharedCode') = require('./sharedCode');

/** What every `import()` compiles to; metro.config.js names this file. */
async function asyncRequire(id: number, paths: Readonly<Record<number, string>> | null, name?: string) {
  await loadSharedCodeFor(id, paths?.[id]);
  return bundlersOwn(id, paths, name);
}

module.exports = Object.assign(asyncRequire, bundlersOwn);
