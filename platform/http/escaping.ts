/** An address path whose values each stay one segment, whatever they hold: path`/items/${scanned}`. */
export function path(
  literals: TemplateStringsArray,
  ...values: readonly (string | number | null | undefined)[]
) {
  // "." and ".." would step through the path, even when percent-encoded.
  const segment = (value: unknown) => encodeURIComponent(String(value ?? '').replace(/^\.\.?$/, '$& '));
  return literals.reduce((text, literal, index) => text + segment(values[index - 1]) + literal);
}

/** A value as a GraphQL string, with its quotes. */
export const graphqlString = (value: string | number | null | undefined) =>
  JSON.stringify(String(value ?? ''));
