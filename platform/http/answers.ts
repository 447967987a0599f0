// Whatever a service sends in place of what was agreed: these read it without a crash.

/** The entries of a list that came from outside, without the null ones. Anything but a list has none. */
export const entriesOf = <Entry>(list: readonly Entry[] | null | undefined): readonly Entry[] =>
  Array.isArray(list) ? list.filter(entry => entry != null) : [];

/** A list is no record. */
export const isRecord = <Value>(value: Value): value is Value & Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isRecordList = (value: unknown) => Array.isArray(value) && value.every(isRecord);

/** The record that an answer's body is, or nothing for an empty body. Throws for any other, such as a web page. */
export function recordOf<Body>(body: Body): NonNullable<Body> | undefined {
  if (!body) return undefined;
  if (!isRecord(body)) throw new Error('The answer is not a record.');
  return body;
}

/** A text as it is, and a number as its digits. Anything else, which no screen could show, is nothing. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** A number, also one that is written as a text. Anything else is nothing, a blank text too. */
export function numberOf(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}
