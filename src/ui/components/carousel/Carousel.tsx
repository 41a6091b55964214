import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type DimensionValue, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { cancelPress } from '@/ui/components/touch/cancelPress';
import { findRestingPage, wrapAround } from './carouselPages';
import { useSidewaysWheel } from './useSidewaysWheel';

export interface CarouselHandle {
  /** Moves on by one item. */
  next(): void;
  /** Moves to an item the shorter way. */
  show(index: number): void;
}

interface CarouselProps<Item> {
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  width: number;
  height: DimensionValue;
  /** A smaller one than the carousel's lets the neighbours show. */
  itemWidth?: number;
  /** After the last item comes the first. */
  loop?: boolean;
  neighbourScale?: number;
  /** Of a movement, in milliseconds. */
  duration?: number;
  /** The carousel writes it: the item in the middle, with fractions on the way. A loop counts on in both directions. */
  progress: SharedValue<number>;
  onMoveStart?: () => void;
  /** An item has come to rest; it may be the one that was there before. */
  onSettle?: (index: number) => void;
  ref?: Ref<CarouselHandle>;
}

/** How far a finger goes sideways before the carousel takes over, in points. Until then the screen may scroll. */
const sideways = 20;

/** Turns its items sideways, one with each swipe. */
export function Carousel<Item>({
  items,
  renderItem,
  width,
  height,
  itemWidth = width,
  loop = false,
  neighbourScale = 1,
  duration = 400,
  progress,
  onMoveStart,
  onSettle,
  ref,
}: CarouselProps<Item>) {
  const count = items.length;
  const isLooping = loop && count > 1;
  const start = useSharedValue(0);

  const keepInside = (page: number) => {
    'worklet';
    return isLooping ? page : Math.max(Math.min(page, count - 1), 0);
  };
  const moveTo = (page: number) => {
    'worklet';
    const target = keepInside(page);
    const animation = withTiming(target, { duration, easing: Easing.out(Easing.cubic) }, (isFinished) => {
      if (isFinished && onSettle) scheduleOnRN(onSettle, ((target % count) + count) % count);
    });
    progress.set(animation);
  };

  // Fewer items than before may all lie beside the place that is in sight.
  useEffect(() => {
    if (isLooping) return;
    const page = keepInside(Math.round(progress.get()));
    progress.set(page);
    onSettle?.(page);
    // oxlint-disable-next-line react/exhaustive-deps -- only other items need another place
  }, [count, isLooping]);

  const turn = (distance: number) => {
    if (count < 2 || !distance) return;
    onMoveStart?.();
    moveTo(Math.round(progress.get()) + distance);
  };
  useImperativeHandle(ref, () => ({
    next: () => turn(1),
    show(index) {
      const distance = index - Math.round(progress.get());
      turn(isLooping ? wrapAround(distance, count) : distance);
    },
  }));
  const view = useRef<View>(null);
  useSidewaysWheel(view, turn);

  const beginSwipe = () => {
    cancelPress();
    onMoveStart?.();
  };
  const pan = Gesture.Pan()
    .enabled(count > 1)
    .activeOffsetX([-sideways, sideways])
    .onStart(() => {
      cancelAnimation(progress);
      start.set(progress.get());
      scheduleOnRN(beginSwipe);
    })
    .onUpdate(({ translationX }) => progress.set(keepInside(start.get() - translationX / itemWidth)))
    .onEnd(({ velocityX }) => moveTo(findRestingPage(progress.get(), start.get(), -velocityX / itemWidth)));

  // A short loop is drawn more than once when more of it is in sight than it has items.
  const places = count * (isLooping ? Math.ceil((width / itemWidth + 1) / count) : 1);
  const showPlace = (place: number) => {
    const page = Math.round(progress.get());
    const distance = isLooping ? wrapAround(place - page, places) : place - page;
    if (distance) moveTo(page + distance);
  };
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View ref={view} style={{ width, height, overflow: 'hidden' }}>
        <View testID="CarouselItems" style={{ flex: 1 }}>
          {Array.from({ length: places }, (_, place) => (
            <Page
              key={place}
              place={place}
              loopLength={isLooping ? places : undefined}
              progress={progress}
              neighbourScale={neighbourScale}
              width={itemWidth}
              left={(width - itemWidth) / 2}
              // By the keyboard, also of an item out of sight.
              onFocus={() => showPlace(place)}
            >
              {renderItem(items[place % count]!, place % count)}
            </Page>
          ))}
        </View>
      </View>
    </GestureDetector>
  );
}

interface PageProps {
  place: number;
  loopLength: number | undefined;
  progress: SharedValue<number>;
  neighbourScale: number;
  width: number;
  left: number;
  onFocus: () => void;
  children: ReactNode;
}

function Page({ place, loopLength, progress, neighbourScale, width, left, onFocus, children }: PageProps) {
  const position = useAnimatedStyle(() => {
    const away = place - progress.get();
    const distance = loopLength ? wrapAround(away, loopLength) : away;
    const scale = 1 - (1 - neighbourScale) * Math.min(Math.abs(distance), 1);
    return { transform: [{ translateX: distance * width }, { scale }] };
  });
  return (
    <Animated.View onFocus={onFocus} style={[{ position: 'absolute', top: 0, bottom: 0, left, width }, position]}>
      {children}
    </Animated.View>
  );
}
