import { useId, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { Variant } from '@/common/offer/Variant';
import { t } from '@/i18n/t';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { Icon } from '@/ui/components/pictures/Icon';
import { PriceText } from '@/ui/components/text/PriceText';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodyBold, CaptionNormal, H2 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ProductCardVariantsBottomSheet } from './ProductCardVariantsBottomSheet';

interface ProductCardVariantSelectorProps {
  variants: readonly Variant[];
  selectedVariant: Variant;
  onVariantChange: (id: number) => void;
  isVariantSelectorAllowed: boolean;
  title?: string | null;
}

/** The choice of a variant on the card itself, for the product families that have it there. */
export function ProductCardVariantSelector({
  variants,
  selectedVariant,
  onVariantChange,
  isVariantSelectorAllowed,
  title,
}: ProductCardVariantSelectorProps) {
  const { color, radius } = useTheme();
  const { height } = useWindowDimensions();
  const sheet = useRef<DataBottomSheetHandle<object>>(null);
  const chosenId = useId();
  if (!isVariantSelectorAllowed) return null;

  const heading = title || t('productCard:variantSelectorTitle.text');
  const showVariantsPopup = () => sheet.current?.presentWithData({});

  return (
    <View style={{ padding: 16, gap: 12 }}>
      <H2 role="heading">{heading}</H2>
      <Touchable
        accessibilityLabel={t('productCard:variantSelectorButton.accessibilityLabel')}
        // The label hides what is written inside. Phones read the hint, browsers the text itself.
        accessibilityHint={selectedVariant.name}
        aria-describedby={chosenId}
        onPress={showVariantsPopup}
        style={{
          height: 56,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 12,
          borderWidth: 1.5,
          borderColor: color.gray[200],
          borderRadius: radius[2],
        }}
      >
        <BodyBold id={chosenId} numberOfLines={2} allowFontScaling={false} style={{ maxWidth: '30%', flexShrink: 1 }}>
          {selectedVariant.name}
        </BodyBold>
        <PriceText size="small" shouldShowFromPrefix priceOption={{ price: selectedVariant.price }} />
        <View style={{ flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 }}>
          <CaptionNormal>{t('productCard:variantSelectorChange.text')}</CaptionNormal>
          <Icon name="icon_arrow_right_long" size={16} />
        </View>
      </Touchable>
      <DataBottomSheet
        ref={sheet}
        title={heading}
        contentBoxStyle={{ height: '100%' }}
        // The list goes down to the screen's edge and keeps its last card clear of it.
        disableBottomInsets
        maxDynamicContentSize={height * 0.7}
        renderContent={() => (
          <ProductCardVariantsBottomSheet
            variants={variants}
            selectedVariantId={selectedVariant.id}
            onChange={(id) => {
              onVariantChange(id);
              sheet.current?.dismiss();
            }}
          />
        )}
      />
    </View>
  );
}
