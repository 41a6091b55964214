import type { RefObject } from 'react';
import type { FlatListProps } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { SlideListHandle } from '@/editor/kinds/viewHandles';

export interface SnappingOptions {
  /** To be filled with what others steer the list by. */
  list: RefObject<SlideListHandle | null>;
  /** Of every cell. */
  length: number;
  count: number;
  /** Above the first cell and below the last one. */
  padding: number;
  initialIndex: number;
  /** A cell has come to rest in the middle. */
  onRest: (index: number) => void;
}

export interface SnappingScroll {
  /** The list's offset, frame by frame. */
  scrollY: SharedValue<number>;
  listRef: RefObject<unknown>;
  listProps: Partial<FlatListProps<unknown>>;
}

/** Lets a list come to rest on its cells only. */
export function useSnappingScroll({ list, length, initialIndex, onRest }: SnappingOptions): SnappingScroll {
  const scrollY = useSharedValue(initialIndex * length);
  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => scrollY.set(contentOffset.y),
    onMomentumEnd: ({ contentOffset }) => scheduleOnRN(onRest, Math.round(contentOffset.y / length)),
  });
  return { scrollY, listRef: list, listProps: { onScroll, snapToInterval: length, decelerationRate: 'fast' } };
}
