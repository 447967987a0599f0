/*
 * Keeps the app's documents in the browser's private file system. That has no paths, so each call
 * walks from the root folder by folder. Only writing and making folders create what is missing on
 * the way.
 */
import { segmentsOf } from './segments';
import type { Files, StoredFile } from './types';

// The browser's private file system is there only for pages from https or localhost.
async function folderAt(segments: readonly string[], create = false) {
  let folder = await navigator.storage.getDirectory();
  for (const name of segments) folder = await folder.getDirectoryHandle(name, { create });
  return folder;
}

/**
 * Splits "notes/a.txt" into the handle of the folder "notes" and the name "a.txt".
 */
async function placeOf(path: string, create = false) {
  const segments = segmentsOf(path);
  const name = segments.pop() ?? '';
  return { folder: await folderAt(segments, create), name };
}

async function fileAt(path: string, create = false) {
  const { folder, name } = await placeOf(path, create);
  return folder.getFileHandle(name, { create });
}

/**
 * Turns only a missing entry into undefined. Other failures, a bad path among them, still reach
 * the caller.
 */
function ignoreMissing(error: Error) {
  if (error.name !== 'NotFoundError') throw error;
  return undefined;
}

export const files: Files = {
  async exists(path) {
    // A write that was broken off leaves an empty file.
    const file = await (await fileAt(path).catch(ignoreMissing))?.getFile();
    return !!file?.size;
  },

  read: async path => new Uint8Array(await (await (await fileAt(path)).getFile()).arrayBuffer()),

  async write(path, bytes) {
    const writer = await (await fileAt(path, true)).createWritable();
    await writer.write(bytes);
    // The bytes go to a temporary copy, which replaces the file only on closing.
    await writer.close();
  },

  remove: path =>
    placeOf(path)
      .then(({ folder, name }) => folder.removeEntry(name))
      .catch(ignoreMissing),

  makeFolder: async path => void (await folderAt(segmentsOf(path), true)),

  async list(path) {
    const folder = await folderAt(segmentsOf(path)).catch(ignoreMissing);
    const found: StoredFile[] = [];
    for await (const entry of folder?.values() ?? []) {
      // A file can vanish between being listed and being opened, and is then left out.
      const file = entry.kind === 'file' && (await entry.getFile().catch(ignoreMissing));
      if (file) found.push({ name: file.name, modifiedAt: file.lastModified });
    }
    return found;
  },

  mayWrite: async () => true,
  askToWrite: async () => true,
};
