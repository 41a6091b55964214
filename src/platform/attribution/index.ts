import { onTesterEvent, reportToVendorSink } from '@/platform/vendorSink';
import { installationIdFor } from '@/platform/vendorSink/installationId';
import type { Attribution, AttributionOptions } from './types';

export type { Attribution, DeepLinkResult } from './types';

const report = (operation: string, data?: unknown) => reportToVendorSink('attribution', operation, data);

let initialisation: Promise<void> | undefined;

function initialise({ appId }: AttributionOptions): Promise<void> {
  report('init', { appId });
  return Promise.resolve();
}

/** The vendor's SDK is not linked in; calls go to the vendor sink. */
export const attribution: Attribution = {
  init(options) {
    initialisation ??= initialise(options);
    return initialisation;
  },
  getInstallationId: () => Promise.resolve(installationIdFor('attribution')),
  logEvent(name, data) {
    report('event', { name, data });
    return Promise.resolve();
  },
  setCustomerUserId: (id) => report('customer-id', { id }),
  setUserEmails: (emails) => report('emails', { emails }),
  updateUninstallToken: () => report('uninstall-token'),
  onDeepLink: (listener) => onTesterEvent('deep-link', listener),
};
