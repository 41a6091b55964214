import type { CarouselPanGesture } from 'react-native-reanimated-carousel';

/** How far a finger goes sideways before the carousel takes over, in points. Until then the screen may scroll. */
const sideways = 20;

export function leaveVerticalScrolling(gesture: CarouselPanGesture): void {
  gesture.activeOffsetX([-sideways, sideways]);
  // The browser would otherwise give every touch to the carousel.
  gesture.config.touchAction = 'pan-y';
}
