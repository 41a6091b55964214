/*
 * Shows the store's cross-selling propositions as a horizontal strip that snaps item by item. The
 * outer view measures itself and derives one item width, which the items, the native snapping and
 * the mouse scrolling share, so the three stay in step. Pressing an item hands its proposition to
 * the opening hook. The strip draws its heading even when the store has no propositions, so
 * whether to show it is up to the caller.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { describeOffer } from '@/screens/catalogue/describeOffer';
import { SmartThumbnail } from '@/screens/propositions/SmartThumbnail';
import { useTodaysPrices } from '@/screens/propositions/useTodaysPrices';
import type { ProjectProposition } from '@/stores/smart/ProjectProposition';
import { useStores } from '@/stores/useStores';
import { BodyBold, H2 } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PropositionPrice } from './PropositionPrice';
import { useOpenProposition } from './useOpenProposition';

/**
 * Used between the items and as padding at both ends. It is also part of the snap interval, so a
 * different gap in the style alone would let the snapping drift further with each item.
 */
const gap = 16;
/** The side of its box. An item is never narrower, or the pictures would overlap on a narrow phone. */
const pictureSize = 140;

export const CrossSellPropositionsList = observer(function CrossSellPropositionsList({ title }: { title: string }) {
  const { smartStore } = useStores();
  const { gray } = useTheme().color;
  const list = useRef<ScrollView>(null);
  // Zero until the first layout has been measured, so the items have no width in the very first
  // render.
  const [width, setWidth] = useState(0);
  // The interval is one item plus one gap. A strip 400 wide gives 400 * 0.37 = 148 and a step of
  // 164. A strip 320 wide gives 118, which is raised to the 140 of the picture, and a step of 156.
  // It must equal the ScrollView's own snapToInterval.
  useMouseScroll(list, { snapToInterval: width + gap });
  useTodaysPrices();
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(Math.max(Math.round(nativeEvent.layout.width * 0.37), pictureSize))}
      style={{ gap: 12, paddingVertical: 16, backgroundColor: gray[100] }}
    >
      <H2 role="heading" style={{ marginHorizontal: 16 }}>
        {title}
      </H2>
      <ScrollView
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={false}
        decelerationRate="fast"
        snapToInterval={width + gap}
        contentContainerStyle={{ gap, paddingHorizontal: gap }}
      >
        {smartStore.crossSelling.projectPropositions.map((proposition) => (
          <CrossSellPropositionItem key={proposition.id} projectProposition={proposition} width={width} />
        ))}
      </ScrollView>
    </View>
  );
});

interface CrossSellPropositionItemProps {
  projectProposition: ProjectProposition;
  /** In points. */
  width: number;
}

/**
 * An observer of its own, so a change in one proposition's price or name can redraw this item
 * without the whole strip.
 */
const CrossSellPropositionItem = observer(function CrossSellPropositionItem({
  projectProposition,
  width,
}: CrossSellPropositionItemProps) {
  const open = useOpenProposition();
  const { name, price, creationVariant, photoIds } = projectProposition;
  return (
    <Touchable
      accessibilityLabel={describeOffer(name, price, { isPerPiece: creationVariant.variant.isPricedPerPiece })}
      pressedOpacity={0.9}
      onPress={() => void open(projectProposition)}
      style={{ width, alignItems: 'center', gap: 8 }}
    >
      <View
        style={{
          height: pictureSize,
          justifyContent: 'center',
          filter: 'drop-shadow(0px 2px 4px rgba(0, 0, 0, 0.15))',
        }}
      >
        <SmartThumbnail simple boxSize={pictureSize} smartThumbnailProps={creationVariant} photoIds={photoIds} />
      </View>
      <BodyBold style={{ textAlign: 'center' }}>{name}</BodyBold>
      <View
        style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'baseline', gap: 6 }}
      >
        <PropositionPrice proposition={projectProposition} />
      </View>
    </Touchable>
  );
});
