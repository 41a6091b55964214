import { onTesterEvent, reportToVendorSink } from '@/platform/vendorSink';
import { installationIdFor } from '@/platform/vendorSink/installationId';
import type { DataMessage, RemotePush } from './types';

export type { DataMessage, RemotePush } from './types';

const report = (operation: string, data?: unknown) => {
  reportToVendorSink('remote-push', operation, data);
  return Promise.resolve();
};

let isRegistered = false;

export const remotePush: RemotePush = {
  isRegistered: () => Promise.resolve(isRegistered),
  register() {
    isRegistered = true;
    return report('register');
  },
  subscribeToTopic: (topic) => report('subscribe', { topic }),
  getDeviceToken: () => Promise.resolve(installationIdFor('remote-push')),
  setBackgroundMessageHandler: (handler) =>
    void onTesterEvent<DataMessage['data']>('silent-push', (data) => void handler({ data: data ?? undefined })),
};
