/*
 * Answers a GraphQL query from a plain object, without a schema. `readQuery` parses the text and
 * checks its shape, then `pick` walks the selected fields and `complete` shapes each value, going
 * back to `pick` for nested objects. A query that does not fit the object ends in `BadQuery`,
 * while errors thrown by a field's own function pass through unchanged.
 */
import {
  type FieldNode,
  Kind,
  type OperationDefinitionNode,
  parse,
  type SelectionSetNode,
  valueFromASTUntyped,
} from 'graphql';

export type Arguments = Readonly<Record<string, unknown>>;

/** A query that cannot be answered as it is written. */
export class BadQuery extends Error {}

function readQuery(text: unknown, variables: Arguments): OperationDefinitionNode {
  let definitions: ReturnType<typeof parse>['definitions'];
  try {
    ({ definitions } = parse(text as string));
  } catch (error) {
    throw new BadQuery((error as Error).message);
  }
  const [query, ...others] = definitions;
  if (query?.kind !== Kind.OPERATION_DEFINITION || query.operation !== 'query' || others.length > 0) {
    throw new BadQuery('Send exactly one query');
  }
  for (const { variable, type } of query.variableDefinitions ?? []) {
    const name = variable.name.value;
    // An explicit null is refused like a missing value. Nullable variables are not checked and
    // reach the field as undefined.
    if (type.kind === Kind.NON_NULL_TYPE && variables[name] == null)
      throw new BadQuery(`Variable "$${name}" was not provided`);
  }
  return query;
}

function pick(source: object, { selections }: SelectionSetNode, variables: Arguments): object {
  const entries = selections.map(field => {
    if (field.kind !== Kind.FIELD) throw new BadQuery('Fragments are not supported');
    const name = field.name.value;
    // Only own properties count, so inherited names such as `toString` cannot be queried.
    if (!Object.hasOwn(source, name)) throw new BadQuery(`Cannot query field "${name}"`);
    const held: unknown = Reflect.get(source, name);
    const args = (field.arguments ?? []).map(arg => [
      arg.name.value,
      valueFromASTUntyped(arg.value, variables),
    ]);
    // Without a schema the literal decides the type: "100" arrives as text, 100 as a number and
    // the enum QIN as the text "QIN". The function is called without its object, so it must not
    // use `this`.
    const value = typeof held === 'function' ? held(Object.fromEntries(args)) : held;
    return [field.alias?.value ?? name, complete(value, field, variables)];
  });
  return Object.fromEntries(entries);
}

function complete(value: unknown, field: FieldNode, variables: Arguments): unknown {
  // Null and undefined both end here, before the check on subfields.
  if (value == null) return null;
  if (Array.isArray(value)) return value.map(item => complete(item, field, variables));
  if (typeof value === 'object' && field.selectionSet) return pick(value, field.selectionSet, variables);
  if (typeof value !== 'object' && !field.selectionSet) return value;
  throw new BadQuery(
    `Field "${field.name.value}" must ${field.selectionSet ? 'not ' : ''}have a selection of subfields`,
  );
}

/** Answers a GraphQL request with just the selected fields of `root`. A field that is a function gets its arguments. */
export function answerQuery(root: object, body: unknown) {
  const { query, variables } = (body ?? {}) as { query?: unknown; variables?: Arguments | null };
  return pick(root, readQuery(query, variables ?? {}).selectionSet, variables ?? {});
}
