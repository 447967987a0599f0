import type { PartStyle } from './styles';
import { isObject, isUndefined } from './values';

/** Family, component, variant or state, part. An override gives whole parts. */
export type Theme = { readonly [family: string]: object | undefined };

export interface ThemeNode {
  /** The style or value at a path below this node; the same object for as long as the theme is the same. */
  part<Value = PartStyle>(...names: string[]): NoInfer<Value> | undefined;
}

const NO_OVERRIDE: Theme = {};
const enclosingThemes = new WeakMap<Theme, Theme>();
const nodesByOverride = new WeakMap<Theme, WeakMap<Theme, Map<string, ThemeNode>>>();

/** A theme that asks `enclosing` for the parts it does not change. */
export function nestTheme(theme: Theme, enclosing: Theme): Theme {
  const nested = { ...theme };
  enclosingThemes.set(nested, enclosing);
  return nested;
}

const child = (node: unknown, key: string) => (isObject(node) ? node[key] : undefined);

// An override merged from the base theme shares the branches it left alone. Those are no changes, and must
// not hide what an enclosing provider says about them.
function findChange(override: unknown, kit: unknown, [key, ...rest]: readonly string[]): unknown {
  if (isObject(override) && override === kit) return undefined;
  return isUndefined(key) ? override : findChange(child(override, key), child(kit, key), rest);
}

function findPart(override: Theme | undefined, kit: Theme, path: readonly string[]): unknown {
  if (!override) return path.reduce<unknown>(child, kit);
  return findChange(override, kit, path) ?? findPart(enclosingThemes.get(override), kit, path);
}

function remember<Key, Value>(
  cache: { get(key: Key): Value | undefined; set(key: Key, value: Value): unknown },
  key: Key,
  compute: () => Value,
): Value {
  const value = cache.get(key) ?? compute();
  cache.set(key, value);
  return value;
}

function createNode(override: Theme, kit: Theme, path: string): ThemeNode {
  const parts = new Map<string, unknown>();
  return {
    part<Value>(...names: string[]) {
      const name = names.join('.');
      return remember(parts, name, () => findPart(override, kit, `${path}.${name}`.split('.'))) as Value;
    },
  };
}

export function getThemeFrom(context: Theme | undefined | null, kit: Theme, ...keys: string[]): ThemeNode {
  const override = context ?? NO_OVERRIDE;
  const path = keys.join('.');
  const nodesByKit = remember(nodesByOverride, override, () => new WeakMap());
  const nodes = remember(nodesByKit, kit, () => new Map<string, ThemeNode>());
  return remember(nodes, path, () => createNode(override, kit, path));
}
