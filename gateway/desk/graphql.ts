/*
 * Runs a GraphQL query or mutation synchronously against plain objects, without checking it
 * against declared types. `answerGraphql` parses the text, finds the one operation, settles its
 * variables and hands the root object to `pick`. From there `pick` and `complete` call each other
 * down the selection, while `fieldsOf` flattens the fragments at each level and the scope carries
 * the document and variables along. A `BadQuery` thrown at any depth ends the whole run, so there
 * is no partial data.
 */
import {
  type DocumentNode,
  type FieldNode,
  Kind,
  type OperationDefinitionNode,
  parse,
  type SelectionSetNode,
  valueFromASTUntyped,
} from 'graphql';
import { Reply } from './messages';

export type Arguments = Readonly<Record<string, unknown>>;

/** The root fields. Here and at any depth, a field that is a function is called with its arguments. */
export interface Schema {
  readonly query?: object;
  readonly mutation?: object;
}

/** A request that cannot be answered as it is written. */
export class BadQuery extends Error {}

interface Scope {
  readonly document: DocumentNode;
  readonly variables: Arguments;
}

function parsed(text: unknown) {
  try {
    // A missing or non-string query makes `parse` throw as well, so it ends as `BadQuery` just
    // like a syntax error.
    return parse(text as string);
  } catch (error) {
    throw new BadQuery((error as Error).message);
  }
}

function operationIn({ definitions }: DocumentNode) {
  const [operation, ...others] = definitions.filter(({ kind }) => kind === Kind.OPERATION_DEFINITION);
  if (!operation || others.length > 0) throw new BadQuery('Send exactly one operation');
  return operation as OperationDefinitionNode;
}

function variablesOf(operation: OperationDefinitionNode, given: Arguments) {
  const variables = { ...given };
  for (const { variable, type, defaultValue } of operation.variableDefinitions ?? []) {
    const name = variable.name.value;
    // This fills in for null as well as for a missing value, and comes before the non-null check,
    // so `$n: Int! = 5` passes with nothing given.
    if (defaultValue) variables[name] ??= valueFromASTUntyped(defaultValue);
    if (type.kind === Kind.NON_NULL_TYPE && variables[name] == null)
      throw new BadQuery(`Variable "$${name}" was not provided`);
  }
  return variables;
}

/** Records have no types here, so every fragment applies. */
function fieldsOf({ selections }: SelectionSetNode, scope: Scope): FieldNode[] {
  return selections.flatMap(selection => {
    if (selection.kind === Kind.FIELD) return selection;
    if (selection.kind === Kind.INLINE_FRAGMENT) return fieldsOf(selection.selectionSet, scope);
    for (const definition of scope.document.definitions) {
      if (definition.kind === Kind.FRAGMENT_DEFINITION && definition.name.value === selection.name.value)
        return fieldsOf(definition.selectionSet, scope);
    }
    throw new BadQuery(`Unknown fragment "${selection.name.value}"`);
  });
}

function pick(source: object, selectionSet: SelectionSetNode, scope: Scope): object {
  const entries = fieldsOf(selectionSet, scope).map(field => {
    const name = field.name.value;
    // Only own properties can be selected; `toString` or a getter on a class's prototype counts as
    // unknown.
    if (!Object.hasOwn(source, name)) throw new BadQuery(`Cannot query field "${name}"`);
    const held: unknown = Reflect.get(source, name);
    const args = (field.arguments ?? []).map(arg => [
      arg.name.value,
      valueFromASTUntyped(arg.value, scope.variables),
    ]);
    // Called bare and not awaited, so such a function must do without `this` and return its value
    // at once.
    const value = typeof held === 'function' ? held(Object.fromEntries(args)) : held;
    return [field.alias?.value ?? name, complete(value, field, scope)];
  });
  return Object.fromEntries(entries);
}

function complete(value: unknown, field: FieldNode, scope: Scope): unknown {
  if (value == null) return null;
  // The selection applies to each item: `[{ id: 1, name: 'A' }, null]` under `{ id }` gives `[{
  // id: 1 }, null]`.
  if (Array.isArray(value)) return value.map(item => complete(item, field, scope));
  if (typeof value === 'object' && field.selectionSet) return pick(value, field.selectionSet, scope);
  if (typeof value !== 'object' && !field.selectionSet) return value;
  throw new BadQuery(
    `Field "${field.name.value}" must ${field.selectionSet ? 'not ' : ''}have a selection of subfields`,
  );
}

/** What a GraphQL route returns: `{ data }` with just the selected fields, or status 400 with `{ errors }`. */
export function answerGraphql(schema: Schema, body: unknown) {
  const { query, variables } = (body ?? {}) as { query?: unknown; variables?: Arguments | null };
  try {
    const document = parsed(query);
    const operation = operationIn(document);
    // A subscription finds no key here and is refused too.
    const root = schema[operation.operation as keyof Schema];
    if (!root) throw new BadQuery(`This service takes no ${operation.operation}`);
    const scope = { document, variables: variablesOf(operation, variables ?? {}) };
    return { data: pick(root, operation.selectionSet, scope) };
  } catch (error) {
    if (error instanceof BadQuery) return Reply.json(400, { errors: [{ message: error.message }] });
    // Other errors, such as those from field functions, are not blamed on the query and go on to
    // the caller.
    throw error;
  }
}
