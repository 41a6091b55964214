/** The address comes from a server, and a window would also run a script for it. */
export function requireWebAddress(address: string): string {
  if (!/^https?:\/\//i.test(address)) throw new Error('A payment is approved on a web page only');
  return address;
}
