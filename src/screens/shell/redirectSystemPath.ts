import { attribution } from '@/platform/attribution';
import type { DeepLinkResult } from '@/platform/attribution/types';
import { mayOpenAddress, openAddress } from '@/platform/openAddress';
import { Env } from '@/services/config/Env';
import { log } from '@/services/errorTracking/log';
import { isInApp, isPaymentReturn, readLink, start } from './readLink';

/** How long the attribution vendor may take to tell where a link leads. In milliseconds. */
const vendorTime = 2000;

let isListening = false;
/** Settles the path of the link that came last. */
let settleLatest: ((path: string) => void) | undefined;
/** Whoever starts the app without a link may have come by an advert, and be the first to use it. */
let advertPath: Promise<string> | undefined;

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
    const answer = new Promise<string>((resolve) => {
      settleLatest = resolve;
      setTimeout(() => resolve(readLink(path)), vendorTime);
    });
    // Without a link, as from the phone's home screen, the router makes up this address and draws nothing until the answer.
    const isPlainStart = path === `${Env.FLAVOR}:///`;
    advertPath = isPlainStart ? answer : undefined;
    const target = isPlainStart ? start : await answer;
    return (await mayOpenAddress(target)) ? target : null;
  } catch (error) {
    console.error(error);
    return start;
  }
}

/** Whether the first screen may yet be covered by an advert's page. Questions wait until that is known. */
export const isAdvertAwaited = (): boolean => advertPath !== undefined;

/** Opens the advert's page on the first screen. Ends at once when there can be none, and after `vendorTime` at most. */
export async function openAdvert(): Promise<void> {
  const path = await advertPath;
  advertPath = undefined;
  // The router would hand any other address to the phone.
  if (path && path !== start && isInApp(path)) await openAddress(path);
}
