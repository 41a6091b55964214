import Constants from 'expo-constants';
import type { BuildSettings } from './types';

export const buildSettings: BuildSettings = {
  version: Constants.expoConfig?.version ?? '',
  extra: Constants.expoConfig?.extra ?? {},
};
