/** Tells what is wrong with a value, or nothing when it fits. */
export type Kind = (value: unknown) => string | undefined;

export interface Param {
  readonly name: string;
  readonly kind: Kind;
  readonly isOptional: boolean;
}

/**
 * Null and lists come before typeof, which would call both an object. The kind "record" relies on
 * this to refuse them.
 */
function describe(value: unknown) {
  if (value === null || value === undefined) return String(value);
  if (Array.isArray(value)) return 'a list';
  return typeof value === 'object' ? 'an object' : `a ${typeof value}`;
}

/**
 * A complaint starts with a verb, so that callers can put a name before it: judge turns "is null,
 * not a string" into: got a "title" that is null, not a string.
 */
const unless = (fits: (value: unknown) => boolean, wanted: string): Kind => {
  return value => (fits(value) ? undefined : `is ${describe(value)}, not ${wanted}`);
};

export const anything: Kind = () => undefined;
export const text = unless(value => typeof value === 'string', 'a string');
export const truth = unless(value => typeof value === 'boolean', 'a boolean');
export const number = unless(value => typeof value === 'number' && !Number.isNaN(value), 'a number');
export const callback = unless(value => typeof value === 'function', 'a function');
export const record = unless(value => describe(value) === 'an object', 'an object');

const list = unless(Array.isArray, 'a list');

export const nullable = (kind: Kind): Kind => {
  return value => (value === null || value === undefined ? undefined : kind(value));
};

/**
 * Compares without conversion, so "1" does not fit a choice of 1.
 */
export const oneOf = (choices: readonly unknown[]): Kind => {
  return value =>
    choices.includes(value) ? undefined : `is ${JSON.stringify(value)}, not one of ${choices.join(', ')}`;
};

export const listOf = (kind: Kind): Kind => {
  // The list check comes first because map would throw on anything else. Only the first complaint
  // is kept, and an empty list has none.
  return value => list(value) ?? (value as unknown[]).map(kind).find(Boolean);
};

/** Fields that are undefined never reach the native side. */
export const recordOf = (fields: Readonly<Record<string, Kind>>): Kind => {
  return value => {
    const complaint = record(value);
    if (complaint) return complaint;
    const given = value as Readonly<Record<string, unknown>>;
    // Only declared fields are looked at, so unknown ones pass. A field that is null still goes to
    // its kind.
    const [wrong] = Object.entries(fields).flatMap(([name, kind]) => {
      const problem = given[name] === undefined ? undefined : kind(given[name]);
      return problem ? [`has a field "${name}" that ${problem}`] : [];
    });
    return wrong;
  };
};

/** What is wrong with a call, or nothing. */
export function judge(params: readonly Param[], args: readonly unknown[]): string | undefined {
  // One past the last parameter that is not optional: for (a, b?, c) it is 3, since c can only be
  // reached through b. With none required, -1 + 1 gives 0.
  const required = params.findLastIndex(param => !param.isOptional) + 1;
  if (args.length < required || args.length > params.length) {
    const names = params.map(param => param.name).join(', ');
    return `got ${args.length} arguments, but takes (${names})`;
  }
  for (const [index, { name, kind }] of params.entries()) {
    // Optional parameters that were left out are skipped, but an undefined that was passed is
    // judged.
    const problem = index < args.length && kind(args[index]);
    if (problem) return `got a "${name}" that ${problem}`;
  }
  return undefined;
}
