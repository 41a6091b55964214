/**
 * Whether the address begins with `uri`. As text alone, "https://shop.example" would also be the beginning of
 * "https://shop.example.evil.test", so the origins must be the same.
 */
export const isWithin = (address: string, uri: string): boolean =>
  address.startsWith(uri) && URL.canParse(address) && new URL(address).origin === new URL(uri).origin;
