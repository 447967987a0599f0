type Snake<Name extends string> = Name extends `${infer First}${infer Rest}`
  ? `${First extends Lowercase<First> ? '' : '_'}${Uppercase<First>}${Snake<Rest>}`
  : '';

type Constant<Name extends string> = Snake<Uncapitalize<Name>>;

/** Builds an action, and stands for its type in `take` and the watchers. */
export type ActionCreator<Args extends unknown[], Action extends { type: string }> = ((
  ...args: Args
) => Action) & {
  readonly type: Action['type'];
};

/** Every action that a group of creators builds: the second parameter of its reducer. */
export type ActionOf<Creators extends Record<string, (...args: never[]) => unknown>> = ReturnType<
  Creators[keyof Creators]
>;

export function defineAction<
  const Type extends string,
  Args extends unknown[] = [],
  Fields extends object = object,
>(type: Type, fields?: (...args: Args) => Fields) {
  const create = (...args: Args) => ({ type, ...fields?.(...args) });
  return Object.assign(create, { type, toString: () => type }) as unknown as ActionCreator<
    Args,
    { readonly type: Type } & Readonly<Fields>
  >;
}

/** For an action that carries nothing beside its type. */
export const noFields = () => ({});

/**
 * A group of actions whose types are the prefix and the creator's name in upper snake case:
 * `defineActions('core/', { setPrompt: (prompt: boolean) => ({ prompt }) })` gives `types.SET_PROMPT`
 * ("core/SET_PROMPT") and `creators.setPrompt`.
 */
export function defineActions<
  const Prefix extends string,
  Group extends Record<string, (...args: never[]) => object>,
>(prefix: Prefix, group: Group) {
  const types: Record<string, string> = {};
  const creators: Record<string, unknown> = {};
  for (const [name, fields] of Object.entries(group)) {
    const constant = name.replace(/(?!^)[A-Z]/g, '_$&').toUpperCase();
    types[constant] = prefix + constant;
    creators[name] = defineAction(prefix + constant, fields);
  }
  return { types, creators } as {
    readonly types: {
      readonly [Name in keyof Group & string as Constant<Name>]: `${Prefix}${Constant<Name>}`;
    };
    readonly creators: {
      readonly [Name in keyof Group & string]: ActionCreator<
        Parameters<Group[Name]>,
        { readonly type: `${Prefix}${Constant<Name>}` } & Readonly<ReturnType<Group[Name]>>
      >;
    };
  };
}

/** What an action carries beside its type, for a reducer whose fields have the same names. */
export function fieldsOf<Action extends { type: string }>({ type: _, ...fields }: Action) {
  return fields as Action extends unknown ? Omit<Action, 'type'> : never;
}
