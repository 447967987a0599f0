/*
 * Keeps the app's documents in the phone's file system. Each path passes through `segmentsOf`
 * before anything is touched, and since the methods are async, a bad path rejects the promise.
 */
import { Directory, File, Paths } from 'expo-file-system';
import { PermissionsAndroid, Platform } from 'react-native';
import { segmentsOf } from './segments';
import type { Files } from './types';

const WRITE_STORAGE = 'android.permission.WRITE_EXTERNAL_STORAGE';
const ANDROID_10 = 29;

const fileAt = (path: string) => new File(Paths.document, ...segmentsOf(path));
const folderAt = (path: string) => new Directory(Paths.document, ...segmentsOf(path));
/**
 * A folder that exists already is no failure, and missing parents are made along the way.
 */
const create = (folder: Directory) => folder.create({ idempotent: true, intermediates: true });

// Later versions need no permission for an app's own folders, and refuse it without asking anybody.
const needsPermission = () => Platform.OS === 'android' && Platform.Version < ANDROID_10;

export const files: Files = {
  exists: async path => fileAt(path).exists,
  read: async path => fileAt(path).bytes(),

  async write(path, bytes) {
    const file = fileAt(path);
    create(file.parentDirectory);
    file.write(bytes);
  },

  async remove(path) {
    const file = fileAt(path);
    if (file.exists) file.delete();
  },

  makeFolder: async path => create(folderAt(path)),

  // A missing folder gives an empty list, folders inside are left out, and a file of unknown age
  // gets time 0.
  async list(path) {
    const folder = folderAt(path);
    return (folder.exists ? folder.list() : [])
      .filter(entry => entry instanceof File)
      .map(file => ({ name: file.name, modifiedAt: file.lastModified ?? 0 }));
  },

  mayWrite: async () => !needsPermission() || PermissionsAndroid.check(WRITE_STORAGE),
  // Android 28 asks, 29 does not. Any answer but 'granted' counts as a refusal.
  askToWrite: async rationale =>
    !needsPermission() || (await PermissionsAndroid.request(WRITE_STORAGE, rationale)) === 'granted',
};
