// Separators at the end match, too: otherwise each of them would be tried as a beginning, which takes seconds for a
// long row of them.
const camelize = (key: string): string =>
  key.replaceAll(/[-_]+([^-_]|$)/g, (separated, letter: string, offset: number) =>
    offset && letter ? letter.toUpperCase() : separated,
  );

/** A copy of a JSON value in which "cart_number" and "cart-number" are "cartNumber", at every depth. */
export function camelizeKeys(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(camelizeKeys);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [camelize(key), camelizeKeys(member)]));
}
