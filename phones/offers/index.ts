/*
 * Asks Expo's autolinking what a build for one system would link, then sorts the libraries by
 * whether an expo-module.config.json lies in their folder. Each group goes to the reader for its
 * kind, and the two results stay apart.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import {
  makeCachedDependenciesLinker,
  scanDependencyResolutionsForPlatform,
} from 'expo-modules-autolinking/exports';
import { readExpoModules } from './expoModules';
import { readTurboModules } from './turboModules';
import type { Library, System } from './types';

export { judge } from './kinds';
export type { Method, NativeClass, NativeModule, System } from './types';

/** Finds the libraries that a phone's build would link, and reads what their native sides offer. */
export async function readOffers(system: System) {
  const linker = makeCachedDependenciesLinker({ projectRoot: process.cwd() });
  const found = Object.values(await scanDependencyResolutionsForPlatform(linker, system));
  // An entry without a library becomes an empty list, which flatMap drops.
  const libraries: Library[] = found.flatMap(library => library ?? []);
  const isExpo = ({ path }: Library) => existsSync(join(path, 'expo-module.config.json'));
  // Added by hand, with a path that holds only from the project's root as working directory.
  const reactNative = { name: 'react-native', path: 'node_modules/react-native' };
  return {
    expo: await readExpoModules(libraries.filter(isExpo), system),
    turbo: await readTurboModules([reactNative, ...libraries.filter(library => !isExpo(library))], system),
  };
}

export type Offers = Awaited<ReturnType<typeof readOffers>>;
