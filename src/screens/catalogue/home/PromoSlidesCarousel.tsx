import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { Banner } from '@/stores/offer/Banner';
import { useStores } from '@/stores/useStores';
import { Carousel, type CarouselHandle } from '@/ui/components/carousel/Carousel';
import { CarouselPagerIndicator } from '@/ui/components/carousel/CarouselPagerIndicator';
import { useAutoAdvance } from '../useAutoAdvance';
import { PromoSlide } from './PromoSlide';
import { carouselHeight, neighbourScale, slide, StillPromoSlides } from './StillPromoSlides';

interface PromoSlidesCarouselProps {
  onItemPress: (banner: Banner) => void;
  autoPlay?: boolean;
  /** In milliseconds. */
  autoPlayInterval?: number;
  hidePagerIndicator?: boolean;
}

const noBanners: readonly Banner[] = [];

export const PromoSlidesCarousel = observer(function PromoSlidesCarousel({
  onItemPress,
  autoPlay = false,
  autoPlayInterval,
  hidePagerIndicator = false,
}: PromoSlidesCarouselProps) {
  const { offer } = useStores().offerStore;
  const banners = offer?.banners ?? noBanners;
  const { width } = useWindowDimensions();
  const progress = useSharedValue(0);
  const [index, setIndex] = useState(0);
  const carousel = useRef<CarouselHandle>(null);
  const advance = useCallback(() => carousel.current?.next(), []);
  const stopAutoPlay = useAutoAdvance({
    advance,
    interval: autoPlayInterval,
    isPaused: !autoPlay,
    index,
    data: banners,
  });

  if (!offer) return <StillPromoSlides onItemPress={onItemPress} />;
  if (!banners.length) return <View />;

  return (
    <View>
      <Carousel
        ref={carousel}
        items={banners}
        loop
        width={width}
        height={carouselHeight}
        itemWidth={slide.width}
        neighbourScale={neighbourScale}
        duration={1000}
        progress={progress}
        onMoveStart={stopAutoPlay}
        onSettle={setIndex}
        renderItem={(item, itemIndex) => (
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <PromoSlide
              index={itemIndex}
              item={item}
              onPress={onItemPress}
              slideWidth={slide.width}
              slideHeight={slide.height}
            />
          </View>
        )}
      />
      {banners.length > 1 && !hidePagerIndicator ? (
        <CarouselPagerIndicator
          loop
          count={banners.length}
          progress={progress}
          onPress={(item) => carousel.current?.show(item)}
        />
      ) : null}
    </View>
  );
});
