import { openAddress } from '@/platform/openAddress';
import { urlOpener } from '@/platform/urlOpener';
import { isInApp, isOwnLink, isPaymentReturn, readLink } from './readLink';

/** Follows a web page's link out of it: to a screen of the app, or to whatever app the phone has for it. */
export function openLink(address: string): void {
  if (isOwnLink(address)) {
    const path = readLink(address);
    if (isInApp(path) && !isPaymentReturn(path)) void openAddress(path);
  } else if (!/^(file|content):/i.test(address)) {
    // Nobody can know whether there is one.
    urlOpener.open(address).catch(() => undefined);
  }
}
