import { useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel } from 'react-native-reanimated-carousel';
import type { ImageSource } from '@/common/offer/ImageSource';
import { CarouselPagerIndicator } from '@/ui/components/CarouselPagerIndicator';
import { BodySmallBold } from '@/ui/components/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { leaveVerticalScrolling } from './carouselGesture';
import { OfferImage } from './OfferImage';

interface ProductTileMediaProps {
  images: readonly ImageSource[];
  badge?: ImageSource;
  /** "-35%" */
  percentageOff?: string;
  onSwipe: () => void;
}

const aspectRatio = 3 / 2;

export function ProductTileMedia({ images, badge, percentageOff, onSwipe }: ProductTileMediaProps) {
  const { color, radius } = useTheme();
  const [width, setWidth] = useState(useWindowDimensions().width);
  const progress = useSharedValue(0);
  // The carousel takes a new list for new content.
  const items = useMemo(() => [...images], [images]);

  const picture = (image: ImageSource) => (
    <OfferImage
      image={image}
      placeholder="background_image_placeholder_white"
      placeholderContentFit="contain"
      style={{ width: '100%', aspectRatio, borderRadius: radius[2] }}
    />
  );
  const [first] = images;

  return (
    <View
      // A screen that another one covers has no width in the browser.
      onLayout={({ nativeEvent }) => setWidth((last) => nativeEvent.layout.width || last)}
      style={{ width: '100%', aspectRatio, overflow: 'hidden', borderRadius: radius[2] }}
    >
      {images.length === 1 && first ? picture(first) : null}
      {images.length > 1 ? (
        <>
          <Carousel
            data={items}
            loop={false}
            overscrollEnabled={false}
            itemSize={width}
            progress={progress}
            onConfigurePanGesture={leaveVerticalScrolling}
            onScrollStart={onSwipe}
            style={{ width, height: width / aspectRatio }}
            renderItem={({ item }) => picture(item)}
          />
          <View style={{ position: 'absolute', bottom: 12, left: 0, right: 0 }}>
            <CarouselPagerIndicator variant="light" count={images.length} progress={progress} />
          </View>
        </>
      ) : null}
      {badge ? (
        <OfferImage
          image={badge}
          contentFit="contain"
          style={{ position: 'absolute', top: 8, left: 8, width: 40, height: 40 }}
        />
      ) : null}
      {percentageOff ? (
        <View
          style={{
            position: 'absolute',
            right: 8,
            bottom: 8,
            width: 48,
            height: 48,
            borderRadius: 24,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: color.brand[100],
          }}
        >
          <BodySmallBold allowFontScaling={false}>{percentageOff}</BodySmallBold>
        </View>
      ) : null}
    </View>
  );
}
