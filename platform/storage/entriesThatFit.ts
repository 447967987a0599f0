/**
 * In characters, of which each takes up to three bytes. Android keeps more than 2 MB in a record, but cannot read it
 * back; and a browser has room for only some five million characters in all.
 */
export const LONGEST_RECORD = 600_000;

/** From the first on, as many as a record can hold on every platform. One that is too long even alone is left out. */
export function entriesThatFit<Entry extends readonly [key: string, value: unknown]>(
  entries: readonly Entry[],
) {
  let room = LONGEST_RECORD;
  return entries.filter(entry => {
    const { length } = JSON.stringify(entry);
    if (length > LONGEST_RECORD) return false;
    room -= length;
    return room >= 0;
  });
}
