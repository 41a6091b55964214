import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import type { TrackingPermission, TrackingPrompt } from './types';

export type { TrackingPermission, TrackingPrompt } from './types';

const plain = ({ status, granted, canAskAgain }: { status: string; granted: boolean; canAskAgain: boolean }) =>
  ({ status, granted, canAskAgain }) as TrackingPermission;

export const trackingPrompt: TrackingPrompt = {
  getPermission: async () => plain(await getTrackingPermissionsAsync()),
  requestPermission: async () => plain(await requestTrackingPermissionsAsync()),
};
