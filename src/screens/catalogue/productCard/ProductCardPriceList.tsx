import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import type { VariantPrice } from '@/common/offer/VariantPrice';
import { t } from '@/i18n/t';
import { CaptionBold, CaptionNormal } from '@/ui/components/text/Typography';
import { useSelectionProgress } from '@/ui/components/controls/useSelectionProgress';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface ProductCardPriceListProps {
  priceList: readonly VariantPrice[];
  isSelected: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ProductCardPriceList({ priceList, isSelected, style }: ProductCardPriceListProps) {
  const { gray, check, brand } = useTheme().color;
  const selection = useSelectionProgress(isSelected);
  const ground = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(selection.get(), [0, 1], [gray[100], check[200]]),
  }));

  if (!priceList.length) return null;
  const hasDiscounts = priceList.some(({ strikePrice }) => strikePrice);
  return (
    <View style={[{ gap: 4 }, style]}>
      <CaptionBold allowFontScaling={false}>{t('productCard:priceListTitle.text')}</CaptionBold>
      <View>
        {priceList.map(({ text, price, strikePrice }, index) => (
          <Animated.View
            key={index}
            style={[
              { flexDirection: 'row', gap: 6, paddingVertical: 4, paddingHorizontal: 6, borderRadius: 4 },
              index % 2 === 1 && ground,
            ]}
          >
            <CaptionNormal allowFontScaling={false} style={{ flexGrow: 1, flexShrink: 1 }}>
              {text.replace('szt.', '')}
            </CaptionNormal>
            <CaptionNormal allowFontScaling={false} style={{ flexShrink: 0 }}>
              {price.formattedPrice}
            </CaptionNormal>
            {hasDiscounts ? (
              // 45 % wide, unless the other two need the room to stay on one line.
              <CaptionBold
                allowFontScaling={false}
                style={{
                  flexGrow: 1000,
                  flexShrink: 0,
                  flexBasis: 32,
                  maxWidth: '45%',
                  textAlign: 'right',
                  color: brand[300],
                }}
              >
                {strikePrice?.getFormattedPercentageOffNewPrice(price)}
              </CaptionBold>
            ) : null}
          </Animated.View>
        ))}
      </View>
    </View>
  );
}
