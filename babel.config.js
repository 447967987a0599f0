module.exports = api => {
  const testing = api.cache.using(() => process.env.NODE_ENV) === 'test';
  const forBrowser = api.caller(caller => caller?.platform === 'web');
  return {
    presets: ['babel-preset-expo'],
    plugins: [
      testing && '@babel/plugin-transform-dynamic-import',
      forBrowser && './scripts/directImports.cjs',
    ].filter(Boolean),
  };
};
