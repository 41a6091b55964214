import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { isDevice } from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';
import type { Device } from './types';

export type { Device } from './types';

export const device: Device = {
  isRealDevice: isDevice,
  osVersion: String(Platform.Version),
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  getPreferredRegions: () => getLocales().map(({ regionCode }) => regionCode),
};
