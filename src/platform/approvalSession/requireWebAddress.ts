import { isWebAddress } from '@/common/isWebAddress';

export function requireWebAddress(address: string): string {
  if (!isWebAddress(address)) throw new Error('A payment is approved on a web page only');
  return address;
}
