import { onTesterEvent, reportToVendorSink } from '@/platform/vendorSink';
import { installationIdFor } from '@/platform/vendorSink/installationId';
import type { Attribution } from './types';

export type { Attribution, DeepLinkResult } from './types';

const report = (operation: string, data?: unknown) => reportToVendorSink('attribution', operation, data);

let isStarted = false;

/** The vendor's SDK is not linked in; calls go to the vendor sink. */
export const attribution: Attribution = {
  init({ appId }) {
    if (!isStarted) report('init', { appId });
    isStarted = true;
    return Promise.resolve();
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
