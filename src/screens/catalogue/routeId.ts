/** The integer in a route's parameter; 0, which no item has, for a text that is no number. */
export const toId = (parameter: string | string[] | undefined): number => Math.trunc(Number(parameter)) || 0;
