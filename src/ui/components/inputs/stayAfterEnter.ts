import type { TextInputProps } from 'react-native';

/** Phones follow `submitBehavior` themselves. */
export const stayAfterEnter = (_submitBehavior: TextInputProps['submitBehavior']): TextInputProps => ({});
