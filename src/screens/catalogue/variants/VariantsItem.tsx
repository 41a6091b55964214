import { View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import type { Variant } from '@/common/offer/Variant';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodySmallNormal, CaptionBold, H3 } from '@/ui/components/text/Typography';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { describeOffer } from '../describeOffer';
import { OfferImage } from '../OfferImage';
import { ProductCardPriceList } from '../productCard/ProductCardPriceList';
import { VariantsItemPrice } from './VariantsItemPrice';

interface VariantsItemProps {
  variant: Variant;
  /** The position in the list. */
  index: number;
  selectedVariantId: number;
  setSelectedVariantId: (id: number) => void;
  /** Of the product's category. */
  themeColor?: string;
}

const pictureWidth = 160;
/** How much of the picture's empty edge the texts may take. */
const overlap = 40;

export function VariantsItem({ variant, selectedVariantId, setSelectedVariantId, themeColor }: VariantsItemProps) {
  const { color, radius } = useTheme();
  const isSelected = selectedVariantId === variant.id;
  const selection = useAnimatedSelectionStyle(isSelected);
  const { name, label, image, descriptionFields, bestPriceOption, pricesList, isPriceRangesAvailable } = variant;
  const [field] = descriptionFields;

  return (
    <Touchable
      accessibilityLabel={describeOffer(name, bestPriceOption.price, { isLowest: isPriceRangesAvailable })}
      role="radio"
      aria-checked={isSelected}
      pressedOpacity={0.9}
      onPress={() => setSelectedVariantId(variant.id)}
    >
      <Animated.View
        style={[
          { flexDirection: 'row', minHeight: 140, borderWidth: 1.5, borderRadius: radius[2], overflow: 'hidden' },
          selection,
        ]}
      >
        {themeColor ? (
          <Animated.View
            layout={LinearTransition}
            style={{ position: 'absolute', top: 0, right: 0, bottom: 0, width: 80, backgroundColor: themeColor }}
          />
        ) : null}
        <View style={{ flex: 1, zIndex: 1, paddingLeft: 16, paddingBottom: 16, paddingTop: label ? 0 : 16, gap: 4 }}>
          {label ? (
            <View
              style={{
                alignSelf: 'flex-start',
                marginBottom: 8,
                paddingVertical: 4,
                paddingHorizontal: 10,
                borderBottomLeftRadius: radius[1],
                borderBottomRightRadius: radius[1],
                backgroundColor: label.color || color.gray[500],
              }}
            >
              <CaptionBold allowFontScaling={false} style={{ color: color.white }}>
                {label.text}
              </CaptionBold>
            </View>
          ) : null}
          <H3 allowFontScaling={false}>{name}</H3>
          {field ? (
            // Wide products reach far into the edge of their picture, right beside this text.
            <BodySmallNormal allowFontScaling={false} style={{ marginRight: 20 }}>
              {field.value}
            </BodySmallNormal>
          ) : null}
          <VariantsItemPrice allowFontScaling={false} priceOption={bestPriceOption} />
          {isSelected && pricesList.length ? (
            <ProductCardPriceList isSelected priceList={pricesList} style={{ marginTop: 18 }} />
          ) : null}
        </View>
        {/* At the top, where it stays when the price list opens. */}
        <View style={{ width: pictureWidth - overlap, paddingVertical: 10, alignItems: 'flex-end' }}>
          {image ? (
            <OfferImage
              image={image}
              contentFit="contain"
              contentPosition="right"
              style={{ width: pictureWidth, aspectRatio: 4 / 3 }}
            />
          ) : null}
        </View>
      </Animated.View>
    </Touchable>
  );
}
