import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel } from 'react-native-reanimated-carousel';
import type { Banner } from '@/stores/offer/Banner';
import { useStores } from '@/stores/useStores';
import { CarouselPagerIndicator } from '@/ui/components/CarouselPagerIndicator';
import { leaveVerticalScrolling } from '../carouselGesture';
import { useCarouselPress } from '../useCarouselPress';
import { PromoSlide } from './PromoSlide';

interface PromoSlidesCarouselProps {
  onItemPress: (banner: Banner) => void;
  autoPlay?: boolean;
  /** In milliseconds. */
  autoPlayInterval?: number;
  hidePagerIndicator?: boolean;
}

const slide = { width: 275, height: 153 };
const carouselHeight = 193;
const dotsHeight = 10;

export const PromoSlidesCarousel = observer(function PromoSlidesCarousel({
  onItemPress,
  autoPlay,
  autoPlayInterval,
  hidePagerIndicator = false,
}: PromoSlidesCarouselProps) {
  const { offer } = useStores().offerStore;
  const { width } = useWindowDimensions();
  const progress = useSharedValue(0);
  const { onScrollStart, getPressProps } = useCarouselPress();

  // The carousel takes a new list for new content.
  const banners = useMemo(() => [...(offer?.banners ?? [])], [offer]);

  // The place is kept until the offer has arrived, so that nothing below it jumps.
  if (!offer) return <View style={{ height: carouselHeight + dotsHeight }} />;
  if (!banners.length) return <View />;
  const isLooping = banners.length > 1;

  return (
    <View>
      <Carousel
        data={banners}
        loop={isLooping}
        autoplay={autoPlay}
        autoplayInterval={autoPlayInterval}
        itemSize={slide.width}
        layout={{ type: 'parallax', scale: 1, offset: 0, adjacentScale: 0.9 }}
        animation={{ type: 'timing', duration: 1000 }}
        progress={progress}
        onConfigurePanGesture={leaveVerticalScrolling}
        onScrollStart={onScrollStart}
        style={{ width, height: carouselHeight }}
        contentContainerStyle={{ justifyContent: 'center', alignItems: 'center' }}
        renderItem={({ item, index }) => (
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <PromoSlide
              index={index}
              item={item}
              {...getPressProps(() => onItemPress(item))}
              slideWidth={slide.width}
              slideHeight={slide.height}
            />
          </View>
        )}
      />
      {isLooping && !hidePagerIndicator ? (
        <CarouselPagerIndicator loop count={banners.length} progress={progress} />
      ) : null}
    </View>
  );
});
