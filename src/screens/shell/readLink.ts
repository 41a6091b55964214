import { Env } from '@/services/config/Env';

export const start = '/';

const paymentReturnPaths = ['/payment/success', '/payment/error'];

/** Links back from a payment belong to the payment that opened the browser. */
export const isPaymentReturn = (address: string): boolean => paymentReturnPaths.some((path) => address.endsWith(path));

/** An address that may come from anywhere names a screen of the app, and no other place. */
export const isInApp = (address: string): boolean => /^\/(?![/\\])[^\\\p{Cc}]*$/u.test(address);

/** Schemes are read in small letters. */
export const isOwnLink = (address: string): boolean =>
  [Env.FLAVOR, Env.BUNDLE_ID.toLowerCase()].includes(address.split(':', 1)[0]?.toLowerCase() ?? '');

/** The app's page that the address itself names. A path counts only in the app's own schemes. */
export function readLink(address: string): string {
  if (!URL.canParse(address)) return start;
  const { pathname, searchParams } = new URL(address);
  return searchParams.get('deep_link_value') || (isOwnLink(address) && pathname) || start;
}
