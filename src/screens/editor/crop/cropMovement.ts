import { type SharedValue, withTiming } from 'react-native-reanimated';
import type { RectRecord } from '@/common/Rect';

/** Of whatever moves by itself, not with a finger. */
export const cropMovement = { duration: 300 } as const;

export const moveTo = (place: SharedValue<RectRecord>, { ...rect }: RectRecord, animated = false): void =>
  place.set(animated ? withTiming(rect, cropMovement) : rect);
