import { buildSettings } from '@/platform/buildSettings';
import type { Device } from './types';

export type { Device } from './types';

/** Most browsers name a language alone, such as "de": then it is the region where most people speak it. */
function regionOf(language: string): string | null {
  try {
    return new Intl.Locale(language).maximize().region ?? null;
  } catch {
    return null;
  }
}

export const device: Device = {
  isRealDevice: true,
  osVersion: 'browser',
  appVersion: buildSettings.version,
  buildNumber: buildSettings.extra['BUILD_NUMBER'] ?? '',
  getPreferredRegions: () => navigator.languages.map(regionOf),
};
