import { randomBytes } from '../random';
import { storage } from '../storage';
import { takeTurns } from '../turns';
import type { SecureStorage } from './types';

/**
 * Each value is sealed with a key of its own that the browser never lets out.
 * That keeps it from whoever reads the site's data, not from a script in the page.
 */
interface Sealed {
  readonly key: CryptoKey;
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly cipher: ArrayBuffer;
}

const SECRETS = 'secrets';

let opening: Promise<IDBDatabase> | undefined;

function openDatabase() {
  opening ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('velmora', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(SECRETS);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
  return opening;
}

type Use<Result> = (secrets: IDBObjectStore) => IDBRequest<Result>;

async function attempt<Result>(mode: IDBTransactionMode, use: Use<Result>) {
  const transaction = (await openDatabase()).transaction(SECRETS, mode);
  const request = use(transaction.objectStore(SECRETS));
  return new Promise<Result>((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
    // The last word of a database that is being closed: no abort follows.
    request.onerror = () => reject(request.error);
  });
}

/** The browser closes the database when the site's data is cleared, or to save memory. Then it is opened anew. */
async function transact<Result>(mode: IDBTransactionMode, use: Use<Result>) {
  try {
    return await attempt(mode, use);
  } catch {
    opening = undefined;
    return attempt(mode, use);
  }
}

// Opening the database holds up the sign-in screen. A plain mark tells whether there is anything to look for.
const markOf = (name: string) => `velmora_secret_${name}`;

// Where the plain storage is full and takes no mark, the database still has room. Then a cookie says to look for all.
const LOOK_FOR_ALL = 'velmora_unmarked_secrets=1';
const YEAR_S = 365 * 24 * 60 * 60;

const isMarked = (name: string) =>
  localStorage.getItem(markOf(name)) !== null || document.cookie.includes(LOOK_FOR_ALL);

const mark = (name: string) =>
  storage.setItem(markOf(name), '').catch(error => {
    // biome-ignore lint/suspicious/noDocumentCookie: the browser's other cookie store is missing in older ones.
    document.cookie = `${LOOK_FOR_ALL}; path=/; max-age=${YEAR_S}; samesite=strict`;
    if (!isMarked(name)) throw error;
  });

/** Once there is room again, each gets its mark. */
async function markAll() {
  if (!document.cookie.includes(LOOK_FOR_ALL)) return;
  const names = await transact('readonly', secrets => secrets.getAllKeys());
  for (const name of names) localStorage.setItem(markOf(String(name)), '');
  // biome-ignore lint/suspicious/noDocumentCookie: as above
  document.cookie = `${LOOK_FOR_ALL}; path=/; max-age=0`;
}

// Sealing takes a moment. Without a queue, a removal could overtake the write before it and the secret would stay.
const inTurn = takeTurns();

export const secureStorage: SecureStorage = {
  getItem: name =>
    inTurn(async () => {
      if (!isMarked(name)) return null;
      const sealed = await transact<Sealed | undefined>('readonly', secrets => secrets.get(name));
      if (!sealed) return null;
      const plain = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: sealed.iv },
        sealed.key,
        sealed.cipher,
      );
      return new TextDecoder().decode(plain);
    }),

  setItem: (name, value) =>
    inTurn(async () => {
      const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
        'encrypt',
        'decrypt',
      ]);
      const iv = randomBytes(12);
      const cipher = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        key,
        new TextEncoder().encode(value),
      );
      await mark(name);
      await transact('readwrite', secrets => secrets.put({ key, iv, cipher } satisfies Sealed, name));
    }),

  removeItem: name =>
    inTurn(async () => {
      await transact('readwrite', secrets => secrets.delete(name));
      localStorage.removeItem(markOf(name));
      await markAll().catch(() => {});
    }),
};
