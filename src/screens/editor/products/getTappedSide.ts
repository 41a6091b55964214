import type { GestureResponderEvent } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { getFrameCorner, getFrameSize } from '@/platform/appFrame';

/** The half of the screen. Keys tell no place, in browsers not even a native event, and open the left page. */
export function getTappedSide({ nativeEvent }: Partial<GestureResponderEvent>): PageSide {
  const x = (nativeEvent?.pageX ?? 0) - getFrameCorner().x;
  return x / getFrameSize().width > 0.5 ? 'right' : 'left';
}
