const { basename, resolve } = require('node:path');

const inProject = path => resolve(__dirname, '..', path);
const inLibraries = path => inProject(`node_modules/${path}`);
const SWAPS = inProject('platform/chunks/swaps');

// These name private files of libraries. For the browser they only make the start shorter: when an upgrade moves
// such a file, the app is built without its swap, and the build says so.

/** Files that would pull much unused code into the browser's start. Each has a namesake in SWAPS. */
const SWAPPED = [
  // Can go when the bundler drops unused exports.
  '@react-navigation/core/lib/module/StaticNavigation.js',
  '@react-navigation/stack/lib/module/views/InteractionManager.js',
  '@react-navigation/stack/lib/module/views/Screens.js',
  // Must go when routes get addresses.
  '@react-navigation/native/lib/module/useLinking.js',
  // Can go when `Animated` no longer imports both lists.
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedFlatList.js',
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList.js',
].map(inLibraries);

/** What the navigators offer and we do not use. Each must go when we do: routes as addresses, a search bar. */
const LEFT_OUT = [
  '@react-navigation/core/lib/module/getActionFromState.js',
  '@react-navigation/core/lib/module/getStateFromPath.js',
  '@react-navigation/elements/lib/module/Header/HeaderSearchBar.js',
].map(inLibraries);

/** On phones, and the text that takes its place. Can go when texts are to follow the system's font size. */
const PLAIN_TEXT = inLibraries('react-native/Libraries/Text/Text.js');
const FIXED_SIZE_TEXT = inProject('platform/textSize/Text.tsx');

const { VELMORA_ENTRY, VELMORA_WITHOUT_MINI_APPS } = process.env;

// When a library moves a file, its swap would silently stop applying.
const expected = new Set();
const matched = new Set();
process.on('exit', status => {
  const unmatched = [...expected].filter(file => !matched.has(file));
  if (status !== 0 || unmatched.length === 0) return;
  console.error(`scripts/resolveRequest.cjs names files that nothing imports:\n${unmatched.join('\n')}`);
  // Without its swap, the phones' text would behave differently. The browser's app only starts slower.
  if (unmatched.includes(PLAIN_TEXT)) process.exitCode = 1;
});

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

  // Only of the app itself: phone builds also bundle the page of a DOM component for the web.
  if (context.originModulePath === inProject('src/RootContainer.tsx'))
    for (const file of platform === 'web' ? [...SWAPPED, ...LEFT_OUT] : [PLAIN_TEXT]) expected.add(file);
  matched.add(resolved.filePath);

  if (resolved.filePath === PLAIN_TEXT && context.originModulePath !== FIXED_SIZE_TEXT)
    return instead(FIXED_SIZE_TEXT);

  if (platform !== 'web' || !resolved.filePath || context.originModulePath.startsWith(SWAPS)) return resolved;
  if (SWAPPED.includes(resolved.filePath))
    return instead(resolve(SWAPS, `${basename(resolved.filePath, '.js')}.ts`));
  return LEFT_OUT.includes(resolved.filePath) ? { type: 'empty' } : resolved;
};
