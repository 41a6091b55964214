/** Stands for a body that is still to come. */
export function notBuilt(..._values: readonly unknown[]): never {
  throw new Error('not built');
}
