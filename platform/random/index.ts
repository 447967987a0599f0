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

// Version 1 counts tenths of a microsecond from the start of the Gregorian calendar.
const GREGORIAN_START_MS = -12_219_292_800_000n;
let lastTicks = 0n;
let clockAndNode: string | undefined;

/** A version-1 UUID. Its node is random, with the multicast bit that says so, and tells nothing of the device. */
export function uuidV1(): string {
  clockAndNode ??= uuid().slice(19).replace(/-../, '-01');
  const now = (BigInt(Date.now()) - GREGORIAN_START_MS) * 10_000n;
  lastTicks = now > lastTicks ? now : lastTicks + 1n;
  const time = lastTicks.toString(16).padStart(15, '0');
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${clockAndNode}`;
}
