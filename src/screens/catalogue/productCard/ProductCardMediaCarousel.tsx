import { useCallback, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { ImageSource } from '@/common/offer/ImageSource';
import { Carousel, type CarouselHandle } from '@/ui/components/carousel/Carousel';
import { CarouselPagerIndicator } from '@/ui/components/carousel/CarouselPagerIndicator';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { OfferImage } from '../OfferImage';
import { useAutoAdvance } from '../useAutoAdvance';
import { ProductCardUtil } from './ProductCardUtil';
import { ProductCardVideo } from './ProductCardVideo';

/** The pictures and films of a product. */
export function ProductCardMediaCarousel({ data }: { data: readonly ImageSource[] }) {
  const { width } = useWindowDimensions();
  const { radius } = useTheme();
  const [index, setIndex] = useState(0);
  const progress = useSharedValue(0);
  const carousel = useRef<CarouselHandle>(null);
  const videoIndexes = ProductCardUtil.findOnlyVimeoVideoIndexes(data);

  const advance = useCallback(() => carousel.current?.next(), []);
  // A film moves the carousel on by itself when it ends.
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
        items={data}
        loop
        width={width}
        height={height}
        progress={progress}
        onMoveStart={stopAutoAdvance}
        onSettle={setIndex}
        renderItem={(item, itemIndex) =>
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
        <CarouselPagerIndicator
          loop
          variant="light"
          count={data.length}
          progress={progress}
          onPress={(item) => carousel.current?.show(item)}
        />
      </View>
    </View>
  );
}
