import { observer } from 'mobx-react-lite';
import type { ReactNode, RefObject } from 'react';
import { View } from 'react-native';
import { FocusedSurface } from '@/editor/controllers/FocusedSurface';
import { useStores } from '@/stores/useStores';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { PageCarouselHandle } from './PageCarousel';

/** Names the page that is shown, between the ways to its neighbours. */
export const PageSwitcher = observer(function PageSwitcher({
  carouselRef,
}: {
  carouselRef: RefObject<PageCarouselHandle | null>;
}) {
  const { editorStore } = useStores();
  const surface = editorStore.slideEditorState?.focusedSurface;
  if (!surface) return null;
  const getName = (index: number) => new FocusedSurface(editorStore, index).pageName;
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 24 }}>
      <ArrowBox>
        {surface.isBeginningOfProject ? null : (
          <Arrow side="left" pageName={getName(surface.index - 1)} onPress={() => carouselRef.current?.prev()} />
        )}
      </ArrowBox>
      <BodyNormal testID="page-name" aria-live="polite" style={pageName}>
        {surface.pageName}
      </BodyNormal>
      <ArrowBox>
        {surface.isEndOfProject ? null : (
          <Arrow side="right" pageName={getName(surface.index + 1)} onPress={() => carouselRef.current?.next()} />
        )}
      </ArrowBox>
    </View>
  );
});

/** It takes 80 points of the row, but longer names reach into the gaps before they break. */
const pageName = { width: 110, marginHorizontal: -15, textAlign: 'center' } as const;

/** Keeps the name in the middle when an arrow is missing. */
const ArrowBox = ({ children }: { children: ReactNode }) => (
  <View style={{ width: 67, height: 67, alignItems: 'center', justifyContent: 'center' }}>{children}</View>
);

interface ArrowProps {
  side: 'left' | 'right';
  /** Of the page that it leads to. */
  pageName: string;
  onPress: () => void;
}

const Arrow = ({ side, pageName, onPress }: ArrowProps) => (
  <Touchable accessibilityLabel={pageName} hitSlop={20} pressedOpacity={0.6} onPress={onPress}>
    <GrayIcon source={`icon_arrow_${side}`} size={24} />
  </Touchable>
);
