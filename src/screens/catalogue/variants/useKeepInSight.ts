import { type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, ScrollView, ScrollViewProps } from 'react-native';

interface KeepInSight {
  /** Of the list. */
  listProps: ScrollViewProps & { ref: RefObject<ScrollView | null> };
  /** For the layout of the card that is to be seen whole. */
  onCardLayout: (event: LayoutChangeEvent) => void;
}

/** Scrolls a list down when a card in it stands or grows beyond its lower edge. */
export function useKeepInSight(margin: number): KeepInSight {
  const list = useRef<ScrollView>(null);
  const card = useRef<LayoutRectangle>(undefined);
  const height = useRef(0);
  const offset = useRef(0);

  const show = () => {
    if (!card.current || !height.current) return;
    const { y, height: cardHeight } = card.current;
    const lowest = y + cardHeight + margin - height.current;
    // The upper edge of a card that is higher than the list matters more.
    if (lowest > offset.current) list.current?.scrollTo({ y: Math.min(lowest, y - margin), animated: true });
  };
  return {
    listProps: {
      ref: list,
      scrollEventThrottle: 100,
      onScroll: ({ nativeEvent }) => void (offset.current = nativeEvent.contentOffset.y),
      onLayout({ nativeEvent }) {
        height.current = nativeEvent.layout.height;
        show();
      },
    },
    onCardLayout({ nativeEvent }) {
      card.current = nativeEvent.layout;
      show();
    },
  };
}
