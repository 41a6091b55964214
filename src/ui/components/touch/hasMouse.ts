/** Phones are used by finger. */
export const hasMouse = (): boolean => false;
