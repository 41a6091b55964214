import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import type { Banner } from '@/stores/offer/Banner';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { OfferImage } from '../OfferImage';

interface PromoSlideProps {
  index: number;
  item: Banner;
  onPress: (banner: Banner) => void;
  slideWidth: number;
  slideHeight: number;
}

export const PromoSlide = observer(function PromoSlide({ item, onPress, slideWidth, slideHeight }: PromoSlideProps) {
  const { offer } = useStores().offerStore;
  const { radius, color } = useTheme();
  return (
    <Touchable
      accessibilityLabel={t('home:banner.accessibilityLabel', { promotionTitle: offer?.getBannerTitle(item) })}
      onPress={() => onPress(item)}
      style={{
        width: slideWidth,
        height: slideHeight,
        borderRadius: radius[2],
        overflow: 'hidden',
        backgroundColor: color.gray[100],
      }}
    >
      <OfferImage
        image={item.image}
        placeholder="background_image_placeholder"
        style={{ width: slideWidth, height: slideHeight }}
      />
    </Touchable>
  );
});
