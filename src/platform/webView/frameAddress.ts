import { buildSettings } from '@/platform/buildSettings';

/**
 * No network knows hosts below ".example", the ones of the brands' sample sites: the local back end serves their
 * pages under an address of its own.
 */
const getPrefix = () => `${new URL(buildSettings.extra.FYX_API_URL ?? '/', location.href).origin}/pages/`;

export function toFrameAddress(uri: string): string {
  if (!URL.canParse(uri)) return uri;
  const { protocol, hostname, pathname, search, hash } = new URL(uri);
  // A frame would run a script with all rights of the app's own page.
  if (!/^https?:$/.test(protocol)) return 'about:blank';
  return hostname.endsWith('.example') ? `${getPrefix()}${hostname}${pathname}${search}${hash}` : uri;
}

export function fromFrameAddress(address: string): string {
  const prefix = getPrefix();
  return address.startsWith(prefix) ? `https://${address.slice(prefix.length)}` : address;
}
