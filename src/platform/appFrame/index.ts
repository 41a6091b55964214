import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { AppFrame } from './types';

export const getFrameSize: AppFrame['getFrameSize'] = () => Dimensions.get('window');

export const getFrameCorner: AppFrame['getFrameCorner'] = () => ({ x: 0, y: 0 });

/** iPhones tell only how much of the screen's top is covered. */
export const getStatusBarHeight: AppFrame['getStatusBarHeight'] = () =>
  StatusBar.currentHeight ?? initialWindowMetrics?.insets.top;
