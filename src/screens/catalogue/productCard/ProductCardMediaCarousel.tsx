import { useCallback, useMemo, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import type { ImageSource } from '@/common/offer/ImageSource';
import { CarouselPagerIndicator } from '@/ui/components/CarouselPagerIndicator';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { leaveVerticalScrolling } from '../carouselGesture';
import { OfferImage } from '../OfferImage';
import { ProductCardUtil } from './ProductCardUtil';
import { ProductCardVideo } from './ProductCardVideo';
import { useAutoAdvance } from './useAutoAdvance';

/** The pictures and films of a product. */
export function ProductCardMediaCarousel({ data }: { data: readonly ImageSource[] }) {
  const { width } = useWindowDimensions();
  const { radius } = useTheme();
  const [index, setIndex] = useState(0);
  const progress = useSharedValue(0);
  const carousel = useRef<CarouselRef>(null);
  const isMoving = useRef(false);
  // The carousel takes a new list for new content.
  const items = useMemo(() => [...data], [data]);
  const videoIndexes = ProductCardUtil.findOnlyVimeoVideoIndexes(data);

  // The carousel draws a short list twice, so two players may report the same end.
  const advance = useCallback(() => {
    if (!isMoving.current) carousel.current?.next();
  }, []);
  const stopAutoAdvance = useAutoAdvance({ advance, isPaused: videoIndexes.includes(index), index, data });

  const height = width / ProductCardUtil.getCarouselAspectRatio();
  return (
    <View
      style={{
        width,
        height,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderBottomLeftRadius: radius[2],
        borderBottomRightRadius: radius[2],
      }}
    >
      <Carousel
        ref={carousel}
        data={items}
        loop
        itemSize={width}
        progress={progress}
        onConfigurePanGesture={leaveVerticalScrolling}
        onScrollStart={() => {
          isMoving.current = true;
          stopAutoAdvance();
        }}
        onSnapToItem={(next) => {
          isMoving.current = false;
          setIndex(next);
        }}
        style={{ width, height }}
        renderItem={({ item, index: itemIndex }) =>
          videoIndexes.includes(itemIndex) ? (
            <ProductCardVideo
              video={item.src}
              isActive={itemIndex === index}
              isOnlyItem={data.length === 1}
              onVideoEnded={advance}
            />
          ) : (
            <OfferImage
              image={item}
              placeholder="background_image_placeholder_white"
              placeholderContentFit="contain"
              autoplay={itemIndex === index}
              style={{ width, height }}
            />
          )
        }
      />
      <View style={{ position: 'absolute', bottom: 16, height: 16, justifyContent: 'center' }}>
        <CarouselPagerIndicator loop variant="light" count={data.length} progress={progress} />
      </View>
    </View>
  );
}
