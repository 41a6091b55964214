import type { TrackingPermission, TrackingPrompt } from './types';

export type { TrackingPermission, TrackingPrompt } from './types';

/** Browsers have no such question. */
const permission: TrackingPermission = { status: 'granted', granted: true, canAskAgain: false };

export const trackingPrompt: TrackingPrompt = {
  getPermission: () => Promise.resolve(permission),
  requestPermission: () => Promise.resolve(permission),
};
