/*
 * Keeps documents in a map in memory. Reading, writing, removing and looking up pass the path
 * through segmentsOf and use the joined segments as the key, so spellings that split alike reach
 * the same file.
 */
import { segmentsOf } from '../files/segments';
import type { Files } from '../files/types';

/** The app's documents in a unit test. */
export const fakeFiles = {
  /** By path. */
  stored: new Map<string, { bytes: Uint8Array; modifiedAt: number }>(),
  /** What the person says to the storage permission. */
  allowed: true,

  reset() {
    fakeFiles.stored.clear();
    fakeFiles.allowed = true;
  },
};

const checked = (path: string) => segmentsOf(path).join('/');

export const files: Files = {
  exists: async path => fakeFiles.stored.has(checked(path)),
  async read(path) {
    const file = fakeFiles.stored.get(checked(path));
    if (!file) throw new Error(`There is no file ${path}`);
    return file.bytes;
  },
  write: async (path, bytes) => void fakeFiles.stored.set(checked(path), { bytes, modifiedAt: Date.now() }),
  remove: async path => void fakeFiles.stored.delete(checked(path)),
  // Nothing is stored: a folder exists only as the beginning of file paths. The call still puts
  // the path through segmentsOf.
  makeFolder: async path => void checked(path),
  // The slash keeps similar names apart: for "voice", "voice/a.wav" is listed as "a.wav" and
  // "voices/b.wav" is left out.
  list: async folder =>
    [...fakeFiles.stored]
      .filter(([path]) => path.startsWith(`${folder}/`))
      .map(([path, { modifiedAt }]) => ({ name: path.slice(folder.length + 1), modifiedAt })),
  mayWrite: async () => fakeFiles.allowed,
  askToWrite: async () => fakeFiles.allowed,
};
