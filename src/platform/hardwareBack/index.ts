import { BackHandler } from 'react-native';
import type { BlockHardwareBack } from './types';

export const blockHardwareBack: BlockHardwareBack = (onPress) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    onPress();
    return true;
  });
  return () => subscription.remove();
};
