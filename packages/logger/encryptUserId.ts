import { ecb } from '@noble/ciphers/aes.js';

const KEY_BYTES = 32;

const pseudonyms = new Map<string, string>();

/** A key source need not be hexadecimal ("NOT_FOUND"): a pair counts as far as its leading digits go. */
function toKey(keySource: string) {
  const digits = keySource.padStart(KEY_BYTES * 2, '0');
  return Uint8Array.from({ length: KEY_BYTES }, (_, index) => {
    const leading = /^[\da-f]*/i.exec(digits.slice(index * 2, index * 2 + 2))?.[0];
    return Number.parseInt(leading || '0', 16);
  });
}

/** The same text and key source give the same pseudonym on every device, so that records can be matched up. */
export function encryptUserId(text: string, keySource: string): string {
  const pair = `${text}_${keySource}`;
  let pseudonym = pseudonyms.get(pair);
  if (pseudonym === undefined) {
    pseudonym = btoa(String.fromCharCode(...ecb(toKey(keySource)).encrypt(new TextEncoder().encode(text))));
    pseudonyms.set(pair, pseudonym);
  }
  return pseudonym;
}

export const encryptPelkoProfileId = (profileId: string | null | undefined, keySource: string) =>
  profileId ? encryptUserId(profileId, keySource) : 'unset';
