const { basename, resolve } = require('node:path');

const inProject = path => resolve(__dirname, '..', path);
const inLibraries = path => inProject(`node_modules/${path}`);
const SWAPS = inProject('platform/lateCode/swaps');

/** Files of libraries that would pull much unused code into the browser's start. Each has a namesake in SWAPS. */
const SWAPPED = [
  '@react-navigation/core/lib/module/StaticNavigation.js',
  '@react-navigation/native/lib/module/useLinking.js',
  '@react-navigation/stack/lib/module/views/InteractionManager.js',
  '@react-navigation/stack/lib/module/views/Screens.js',
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedFlatList.js',
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList.js',
].map(inLibraries);

/** What the navigators offer and we do not use: routes as addresses, a search bar. */
const LEFT_OUT = [
  '@react-navigation/core/lib/module/getActionFromState.js',
  '@react-navigation/core/lib/module/getStateFromPath.js',
  '@react-navigation/elements/lib/module/Header/HeaderSearchBar.js',
].map(inLibraries);

const { VELMORA_ENTRY, VELMORA_WITHOUT_MINI_APPS } = process.env;

/** The bundler's way from an import to a file, with our few exceptions. */
module.exports = function resolveRequest(context, name, platform) {
  // Left alone, these libraries come twice: once as modules, once in the older form.
  const asModules = platform === 'web' && /^(@?redux-saga|react-redux)/.test(name);
  const conditions = asModules ? { isESMImport: true, unstable_conditionNames: ['module'] } : {};
  const resolved = context.resolveRequest({ ...context, ...conditions }, name, platform);
  const instead = filePath => ({ type: 'sourceFile', filePath });

  // The kit page and the bench's empty app are built on the same stack, from an entry of their own.
  if (VELMORA_ENTRY && resolved.filePath === inProject('index.ts')) return instead(inProject(VELMORA_ENTRY));

  // The bench's shell: of the mini apps, only those that the start itself needs.
  if (VELMORA_WITHOUT_MINI_APPS && /^@velmora\/(?!settings)[\w-]+-mini-?app$/.test(name))
    return { type: 'empty' };

  if (platform !== 'web' || !resolved.filePath || context.originModulePath.startsWith(SWAPS)) return resolved;
  if (name === 'color') return instead(resolve(SWAPS, 'color.ts'));
  if (SWAPPED.includes(resolved.filePath))
    return instead(resolve(SWAPS, `${basename(resolved.filePath, '.js')}.ts`));
  return LEFT_OUT.includes(resolved.filePath) ? { type: 'empty' } : resolved;
};
