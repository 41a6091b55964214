import type { ReactElement } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** Browsers bring a focused field into sight by themselves. */
export const renderCartScroll = (props: ScrollViewProps, _barHeight: number): ReactElement<ScrollViewProps> => (
  <ScrollView {...props} />
);
