import { attribution } from '@/platform/attribution';
import type { DeepLinkResult } from '@/platform/attribution/types';
import { Env } from '@/services/config/Env';
import { log } from '@/services/errorTracking/log';
import { isPaymentReturn, readLink, start } from './readLink';

/** How long the attribution vendor may take to tell where a link leads. In milliseconds. */
const vendorTime = 2000;

let isListening = false;
/** Settles the path of the link that came last. */
let settleLatest: ((path: string) => void) | undefined;

function followVendor(result: DeepLinkResult): void {
  log.d(`Deep link received: ${JSON.stringify(result)}`);
  const { data } = result;
  if (!data) settleLatest?.(start);
  else if (!isPaymentReturn(data.path ?? '')) {
    const path = data.deep_link_value || data.path;
    if (path) settleLatest?.(path);
  }
}

/** The link can be followed without the vendor, so nobody waits for it. */
function startVendor(): void {
  if (isListening) return;
  isListening = true;
  attribution.onDeepLink(followVendor);
  const options = { devKey: Env.APPSFLYER_DEV_API, appId: Env.APP_STORE_ID, isDebug: false };
  attribution
    .init({ ...options, onInstallConversionDataListener: false, onDeepLinkListener: true })
    .catch((error) => log.d('The attribution vendor did not start', error));
}

/**
 * The router asks where a link from outside leads: at a cold start (`initial`) and while the app runs. An answer of
 * nothing leaves the person on the current screen.
 */
export async function redirectSystemPath({
  path,
  initial,
}: {
  path: string;
  initial: boolean;
}): Promise<string | null> {
  if (isPaymentReturn(path)) return initial ? start : null;
  try {
    startVendor();
    // Without a link, as from the phone's home screen, the router makes up this address and draws nothing until the answer.
    if (path === `${Env.FLAVOR}:///`) return start;
    return await new Promise<string>((resolve) => {
      settleLatest = resolve;
      setTimeout(() => resolve(readLink(path)), vendorTime);
    });
  } catch (error) {
    console.error(error);
    return start;
  }
}
