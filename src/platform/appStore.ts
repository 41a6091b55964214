import { Platform } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';

const { APP_STORE_ID, BUNDLE_ID } = buildSettings.extra;

/** Where the phone gets its apps from, with this app's page there. */
export const appStore = {
  platform: Platform.OS,
  page: Platform.OS === 'ios' ? `https://apps.apple.com/app/id${APP_STORE_ID}` : `market://details?id=${BUNDLE_ID}`,
} as const;
