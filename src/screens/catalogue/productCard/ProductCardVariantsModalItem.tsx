import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Variant } from '@/common/offer/Variant';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodyBold, CaptionBold, CaptionNormal } from '@/ui/components/text/Typography';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { describeOffer } from '../describeOffer';
import { OfferImage } from '../OfferImage';
import { ProductCardPriceList } from './ProductCardPriceList';

interface ProductCardVariantsModalItemProps {
  variant: Variant;
  onChooseVariant: (id: number) => void;
  isSelected: boolean;
}

const pictureSize = 128;

export function ProductCardVariantsModalItem({
  variant,
  onChooseVariant,
  isSelected,
}: ProductCardVariantsModalItemProps) {
  const { color, radius } = useTheme();
  const selection = useAnimatedSelectionStyle(isSelected);
  const { name, label, image, descriptionFields, bestPriceOption, pricesList, isPriceRangesAvailable } = variant;
  return (
    <Touchable
      testID="ProductCardVariantsModalItem"
      accessibilityLabel={describeOffer(name, bestPriceOption.price, { isLowest: isPriceRangesAvailable })}
      role="radio"
      aria-checked={isSelected}
      disabled={isSelected}
      onPress={() => onChooseVariant(variant.id)}
      onLayout={({ nativeEvent }) => variant.setHeight(nativeEvent.layout.height)}
    >
      <Animated.View style={[{ borderWidth: 1.5, borderRadius: radius[2], padding: 16, gap: 12 }, selection]}>
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <View style={{ flex: 1, gap: 4 }}>
            <BodyBold>{name}</BodyBold>
            {descriptionFields.map((field, index) => (
              <CaptionNormal key={index}>{field.name ? `${field.name} ${field.value}` : field.value}</CaptionNormal>
            ))}
          </View>
          <View style={{ alignItems: 'center' }}>
            {label ? (
              <View
                style={{
                  zIndex: 1,
                  marginBottom: -16,
                  paddingVertical: 4,
                  paddingHorizontal: 12,
                  borderRadius: 16,
                  backgroundColor: label.color || color.gray[500],
                }}
              >
                <CaptionBold style={{ color: color.white }}>{label.text}</CaptionBold>
              </View>
            ) : null}
            <OfferImage
              // Without an address, the placeholder stays.
              image={image ?? { src: '' }}
              placeholder="background_image_placeholder_white"
              style={{ width: pictureSize, height: pictureSize, borderRadius: radius[1] }}
            />
          </View>
        </View>
        <ProductCardPriceList priceList={pricesList} isSelected={isSelected} style={{ width: '80%' }} />
      </Animated.View>
    </Touchable>
  );
}
