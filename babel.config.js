/** In the bundles, a module runs when one of its names is first used. So it does in the tests, but for their own code. */
const asInTheBundles = {
  exclude: file => /\.test\.|\btesting\b/.test(file.slice(__dirname.length)),
  presets: [['babel-preset-expo', { lazyImports: () => true }]],
};

module.exports = api => {
  const testing = api.cache.using(() => process.env.NODE_ENV) === 'test';
  return {
    presets: ['babel-preset-expo'],
    plugins: testing ? ['@babel/plugin-transform-dynamic-import'] : [],
    overrides: testing ? [asInTheBundles] : [],
  };
};
