import type { PressableProps } from 'react-native';

/** The browser knows no `hitSlop`; `TouchArea` does it there. */
export const useFingertipSlop = (): Pick<PressableProps, 'hitSlop' | 'onLayout'> => ({});
