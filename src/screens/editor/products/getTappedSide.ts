import type { GestureResponderEvent } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { getFrameCorner, getFrameSize } from '@/platform/appFrame';

/** The half of the screen that was tapped, which shows the page of that side. A press by key has no place: left. */
export const getTappedSide = ({ nativeEvent }: GestureResponderEvent): PageSide =>
  (nativeEvent.pageX - getFrameCorner().x) / getFrameSize().width > 0.5 ? 'right' : 'left';
