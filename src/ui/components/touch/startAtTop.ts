/** Phones' screen readers find a new page by themselves. */
export const startAtTop = (): void => undefined;
