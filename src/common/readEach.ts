/** Of a list that the shop sends. What can't be read, like a price in an unknown currency, costs only itself. */
export const readEach = <Json, Item>(
  list: readonly Json[] | null | undefined,
  read: (json: Json) => Item,
  report?: (error: unknown) => void,
): Item[] =>
  (Array.isArray(list) ? (list as readonly Json[]) : []).flatMap((json) => {
    try {
      return [read(json)];
    } catch (error) {
      report?.(error);
      return [];
    }
  });
