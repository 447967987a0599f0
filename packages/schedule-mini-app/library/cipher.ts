import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { setting } from '@velmora/env';
import { randomBytes } from '@velmora/platform/random';

const bytesOf = (text: string) => new TextEncoder().encode(text);
const joined = (...parts: readonly Uint8Array[]) => Uint8Array.from(parts.flatMap(part => [...part]));

/**
 * An associate number for logs and telemetry, or nothing when the build has no key. It is AES-256 in OpenSSL's
 * salted form, so support reads it with `openssl enc -d -aes-256-cbc -md md5 -a`.
 */
export function encipherQin(
  qin: string,
  passphrase = setting('associateNumberKey', 'Qm7Xw2Lr9Tz4Vb6Nc8Hd3Jf5Kg1Ps0Ya'),
) {
  if (!passphrase) return undefined;
  const salt = randomBytes(8);
  const secret = joined(bytesOf(passphrase), salt);
  const keyStart = md5(secret);
  const keyEnd = md5(joined(keyStart, secret));
  const iv = md5(joined(keyEnd, secret));
  const cipherText = cbc(joined(keyStart, keyEnd), iv).encrypt(bytesOf(qin));
  return btoa(String.fromCharCode(...joined(bytesOf('Salted__'), salt, cipherText)));
}
