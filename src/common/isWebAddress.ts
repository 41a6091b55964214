/** Addresses come from servers, and those of other schemes may run a script or open a file. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);
