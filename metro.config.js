const { createHash } = require('node:crypto');
const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when one of its names is first used, which keeps the start short.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformer.asyncRequireModulePath = resolve(__dirname, 'platform/chunks/asyncRequire.ts');

// Settings are compiled in, so a build must never reuse what was compiled with others.
const settings = Object.entries(process.env).filter(([name]) => /^EXPO_(PUBLIC|UNSTABLE)_/.test(name));
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');

// The camera's barcode decoder in the browser.
config.resolver.assetExts.push('wasm');

config.resolver.resolveRequest = require('./scripts/resolveRequest.cjs');

module.exports = config;
