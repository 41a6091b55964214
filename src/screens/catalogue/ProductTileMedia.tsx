/*
 * Draws the picture area of a product tile in a frame of fixed proportions: a plain picture for
 * one image, a carousel with a pager for several. A shared progress value links the carousel to
 * the pager, and a press on the pager goes back to the carousel through a ref. The badge and the
 * percentage come last and so lie over the pictures.
 */
import { useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { ImageSource } from '@/common/offer/ImageSource';
import { Carousel, type CarouselHandle } from '@/ui/components/carousel/Carousel';
import { CarouselPagerIndicator } from '@/ui/components/carousel/CarouselPagerIndicator';
import { BodySmallBold } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { OfferImage } from './OfferImage';

interface ProductTileMediaProps {
  /**
   * May be empty: the frame then keeps its size without a picture.
   */
  images: readonly ImageSource[];
  badge?: ImageSource;
  /** "-35%" */
  percentageOff?: string;
}

/**
 * Width over height, for the frame as well as the carousel: a width of 300 gives a height of 200.
 */
const aspectRatio = 3 / 2;

export function ProductTileMedia({ images, badge, percentageOff }: ProductTileMediaProps) {
  const { color, radius, button } = useTheme();
  // The carousel needs a number before the first layout, so the window's width stands in. In a
  // window of 390 it starts 260 high; a measured 342 then makes it 228, and a later report of 0
  // leaves 342 in place.
  const [width, setWidth] = useState(useWindowDimensions().width);
  // A Reanimated shared value, so swiping doesn't render the tile again.
  const progress = useSharedValue(0);
  // Stays null while there is no carousel, hence the optional call in the pager's handler.
  const carousel = useRef<CarouselHandle>(null);

  // Used for the single picture and the carousel alike, so both look the same.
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
            ref={carousel}
            items={images}
            renderItem={picture}
            width={width}
            height={width / aspectRatio}
            progress={progress}
          />
          <View style={{ position: 'absolute', bottom: 12, left: 0, right: 0 }}>
            <CarouselPagerIndicator
              variant="light"
              count={images.length}
              progress={progress}
              onPress={(index) => carousel.current?.show(index)}
            />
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
          <BodySmallBold allowFontScaling={false} style={{ color: button.primary.text.color }}>
            {percentageOff}
          </BodySmallBold>
        </View>
      ) : null}
    </View>
  );
}
