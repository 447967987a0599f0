/**
 * Turns the JSON text of a token's claim into policies keyed by application id. The claims of all
 * entries are flattened into one list and grouped by application, and each group is merged into a
 * single policy. Conditions are settled against the given clock state during parsing, so the
 * result suits that state alone and a change of it calls for another parse.
 */
export interface Permission {
  /** The name of the resource. */
  readonly rn: string;
  /** The action, such as "ALLOW". */
  readonly a: string;
  /** Conditions, as key and value. */
  readonly cnds?: readonly { readonly k: string; readonly v: string }[];
}

export interface Policy {
  readonly permissions: readonly Permission[];
  /** Group names by tag. */
  readonly groups: Readonly<Record<string, readonly string[]>>;
  /** Role names by tag. */
  readonly roles: Readonly<Record<string, readonly string[]>>;
}

/** By application id. */
export type Policies = Readonly<Record<string, Policy>>;

interface AppClaim {
  readonly appId: string;
  readonly prns?: readonly Permission[];
  readonly grps?: readonly { readonly tag: string; readonly gn: string }[];
  readonly rls?: readonly { readonly tag: string; readonly rn: string }[];
}

/**
 * A permission without conditions passes. Otherwise one copy comes out for each condition that
 * matches, and a condition with another key matches nothing. With `clockedIn` true, a value of
 * 'true' keeps the permission and 'false' gives an empty list.
 */
function whileItHolds(permission: Permission, clockedIn: boolean) {
  if (!permission.cnds?.length) return [permission];
  return permission.cnds
    .filter(({ k, v }) => k === 'CLOCKED_IN_STATUS' && v === String(clockedIn))
    .map(() => permission);
}

function groupBy<Item, Value>(
  items: readonly Item[],
  keyOf: (item: Item) => string,
  summarise: (group: Item[]) => Value,
) {
  // The set visits each key once, in the order of first appearance.
  const keys = [...new Set(items.map(keyOf))];
  return Object.fromEntries(keys.map(key => [key, summarise(items.filter(item => keyOf(item) === key))]));
}

/**
 * Items tagged job with the names a and b become `{ job: ['a', 'b'] }`; repeated names stay.
 */
const namesByTag = <Item extends { readonly tag: string }>(items: Item[], nameOf: (item: Item) => string) =>
  groupBy(
    items,
    item => item.tag,
    tagged => tagged.map(nameOf),
  );

function toPolicy(claims: readonly AppClaim[], clockedIn: boolean): Policy {
  const permissions = claims.flatMap(claim => claim.prns ?? []);
  const groups = claims.flatMap(claim => claim.grps ?? []);
  const roles = claims.flatMap(claim => claim.rls ?? []);
  return {
    permissions: permissions.flatMap(permission => whileItHolds(permission, clockedIn)),
    groups: namesByTag(groups, group => group.gn),
    roles: namesByTag(roles, role => role.rn),
  };
}

/** Reads the `act` claim of a permission token, keeping the permissions that hold in this clock state. */
export function parsePolicies(act: string, clockedIn: boolean): Policies {
  // The cast checks nothing at run time, and malformed JSON throws to the caller.
  const entries = JSON.parse(act) as readonly { readonly appClaims?: readonly AppClaim[] }[];
  return groupBy(
    entries.flatMap(entry => entry.appClaims ?? []),
    claim => claim.appId,
    claims => toPolicy(claims, clockedIn),
  );
}
