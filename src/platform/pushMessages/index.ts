import { localNotifications } from '@/platform/localNotifications';
import { onTesterEvent, reportToVendorSink } from '@/platform/vendorSink';
import { installationIdFor } from '@/platform/vendorSink/installationId';
import type { PushMessages } from './types';

export type { InAppMessageClick, PushClick, PushMessages } from './types';

const report = (operation: string, data?: unknown) => reportToVendorSink('push-messages', operation, data);

/** The vendor's SDK is not linked in; calls go to the vendor sink. */
export const pushMessages: PushMessages = {
  setLogLevel: () => undefined,
  initialize: (appId) => report('init', { appId }),
  login: (userId) => report('login', { userId }),
  addEmail: (email) => report('email', { email }),
  addTags: (tags) => report('add-tags', tags),
  removeTags: (names) => report('remove-tags', names),
  requestPermission: () => localNotifications.requestPermission(),
  getSubscriptionId: () => Promise.resolve(installationIdFor('push-messages')),
  onPushClick: (listener) =>
    onTesterEvent<Record<string, unknown> | undefined>('push-click', (additionalData) => listener({ additionalData })),
  onInAppMessageClick: (listener) =>
    onTesterEvent<string | undefined>('in-app-click', (actionId) => listener({ actionId })),
};
