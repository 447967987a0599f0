export { installRandomValues } from './install';

export const randomBytes = (length: number) => crypto.getRandomValues(new Uint8Array(length));

/** A version-4 UUID. Browsers offer their own only to pages served over HTTPS. */
export function uuid(): string {
  const hex = Array.from(randomBytes(16), (byte, at) => {
    const marked = at === 6 ? (byte & 0x0f) | 0x40 : at === 8 ? (byte & 0x3f) | 0x80 : byte;
    return marked.toString(16).padStart(2, '0');
  }).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
