import type { ReactElement } from 'react';
import type { ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

/** Keeps the promo code above the keyboard, which covers the bar below the list as well. */
export const renderCartScroll = (props: ScrollViewProps, barHeight: number): ReactElement<ScrollViewProps> => (
  <KeyboardAwareScrollView {...props} bottomOffset={20} extraKeyboardSpace={-barHeight} />
);
