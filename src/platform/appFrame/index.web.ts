import { Dimensions } from 'react-native';
import type { AppFrame } from './types';

export const getFrameSize: AppFrame['getFrameSize'] = () => Dimensions.get('window');

export const getFrameCorner: AppFrame['getFrameCorner'] = () => {
  const { x, y } = document.body.getBoundingClientRect();
  return { x, y };
};

export const getStatusBarHeight: AppFrame['getStatusBarHeight'] = () => undefined;
