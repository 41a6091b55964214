import { type TextProps, View } from 'react-native';
import type { VariantPrice } from '@/common/offer/VariantPrice';
import { BodyBold, BodySmallNormal } from '@/ui/components/text/Typography';

interface VariantsItemPriceProps extends Omit<TextProps, 'style'> {
  priceOption: VariantPrice;
}

export const VariantsItemPrice = ({ priceOption: { price, strikePrice }, ...props }: VariantsItemPriceProps) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8 }}>
    {strikePrice ? (
      <BodySmallNormal {...props} style={{ textDecorationLine: 'line-through' }}>
        {strikePrice.formattedPrice}
      </BodySmallNormal>
    ) : null}
    <BodyBold {...props}>{price.formattedPrice}</BodyBold>
  </View>
);
