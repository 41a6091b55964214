import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Banner } from '@/stores/offer/Banner';
import { useStores } from '@/stores/useStores';
import { PromoSlide } from './PromoSlide';

export const slide = { width: 275, height: 153 };
export const carouselHeight = 193;
export const neighbourScale = 0.9;
const dotsHeight = 10;

/**
 * What the carousel shows before it can move: the first slide between its neighbours. Until the offer has arrived it
 * keeps the place, so that nothing below it jumps.
 */
export const StillPromoSlides = observer(function StillPromoSlides({
  onItemPress,
}: {
  onItemPress: (banner: Banner) => void;
}) {
  const { offer } = useStores().offerStore;
  const [first, second] = offer?.banners ?? [];
  if (offer && !first) return null;
  const slides = second ? [offer?.banners.at(-1), first, second] : [first];
  return (
    <View style={{ height: carouselHeight + dotsHeight, overflow: 'hidden' }}>
      <View style={{ height: carouselHeight, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }}>
        {slides.map((banner, index) =>
          banner ? (
            <View
              key={index}
              style={{ flexShrink: 0, transform: banner === first ? undefined : [{ scale: neighbourScale }] }}
            >
              <PromoSlide
                index={index}
                item={banner}
                onPress={onItemPress}
                slideWidth={slide.width}
                slideHeight={slide.height}
              />
            </View>
          ) : null,
        )}
      </View>
    </View>
  );
});
