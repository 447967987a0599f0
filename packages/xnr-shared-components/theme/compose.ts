/*
 * Merges theme records and completes component variants. `composeTheme` hands each family to
 * `createCompositeStyles`, which uses `deepMerge` to lay variants over `default`. The merge copies
 * what it changes, but the variants are written back into the given family, so the caller's theme
 * changes too.
 */
import { isObject, isUndefined } from './values';

type IsRecord<Value> = Value extends readonly unknown[] ? false : Value extends object ? true : false;

/**
 * The type-level twin of `deepMerge`: two records merge key by key, otherwise the right type wins
 * unless it is undefined.
 */
export type Merged<Left, Right> = [IsRecord<Left>, IsRecord<Right>] extends [true, true]
  ? {
      [Key in keyof Left | keyof Right]: Key extends keyof Right
        ? Key extends keyof Left
          ? Merged<Left[Key], Right[Key]>
          : Right[Key]
        : Left[Key & keyof Left];
    }
  : Right extends undefined
    ? Left
    : Right;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  isObject(value) && !Array.isArray(value);

/** The right side wins at every leaf unless it is unset. Lists are leaves; untouched branches are shared. */
export function deepMerge<Left, Right>(left: Left, right: Right): Merged<Left, Right>;
export function deepMerge(left: unknown, right: unknown): unknown {
  // Only undefined counts as unset, so a null on the right replaces the left value.
  if (!isRecord(left) || !isRecord(right)) return isUndefined(right) ? left : right;
  const merged = { ...left, ...right };
  // The spread has already copied the right side, unset keys included. This pass repairs them: `{
  // a: 1 }` with `{ a: undefined }` is first undefined, then 1 again.
  for (const key of Object.keys(right)) merged[key] = deepMerge(left[key], right[key]);
  return merged;
}

/** Lays every variant of a family's components over their `default`, in place. */
export function createCompositeStyles<Family>(family: Family): Family {
  if (!isObject(family)) return family;
  for (const component of Object.values(family)) {
    if (!isObject(component) || !component.default) continue;
    for (const variant of Object.keys(component)) {
      // `default` is the base itself, and `static` holds values that do not vary, so it stays as
      // written.
      if (variant === 'default' || variant === 'static') continue;
      component[variant] = deepMerge(component.default, component[variant]);
    }
  }
  return family;
}

export function composeTheme<Theme>(theme: Theme): Theme {
  const families = isObject(theme) ? Object.entries(theme) : [];
  return Object.fromEntries(families.map(([key, family]) => [key, createCompositeStyles(family)])) as Theme;
}
