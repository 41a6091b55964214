import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import type { ScreenOrientation } from './types';

const lock = (orientation: OrientationLock) => void lockAsync(orientation).catch(() => undefined);

export const screenOrientation: ScreenOrientation = {
  lockToLandscape: () => lock(OrientationLock.LANDSCAPE),
  lockToPortrait: () => lock(OrientationLock.PORTRAIT_UP),
};
