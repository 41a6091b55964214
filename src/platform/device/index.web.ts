import { buildSettings } from '@/platform/buildSettings';
import type { Device } from './types';

export type { Device } from './types';

function regionOf(language: string): string | null {
  try {
    return new Intl.Locale(language).region ?? null;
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
