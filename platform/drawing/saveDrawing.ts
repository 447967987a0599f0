/*
 * Captures the view as the phone shows it, strokes included, and moves that file into the
 * requested folder below the cache.
 */
import { Directory, File, Paths } from 'expo-file-system';
import { capture } from '../capture';
import type { Drawing, SaveOptions } from './types';

export async function saveDrawing({ view }: Drawing, { folder, fileName }: SaveOptions) {
  const directory = new Directory(Paths.cache, folder);
  directory.create({ idempotent: true, intermediates: true });
  const saved = new File(directory, fileName);
  await new File(await capture.view(view)).move(saved);
  return saved.uri;
}
