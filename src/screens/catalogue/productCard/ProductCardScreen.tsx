import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { AttributeDetails } from '@/stores/offer/responseSchemas';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { HtmlDescription } from '../html/HtmlDescription';
import { OfferImage } from '../OfferImage';
import { toId } from '../routeId';
import { useLoadingStates } from '../useLoadingStates';
import { ProductCardAttributes } from './ProductCardAttributes';
import { ProductCardBottomBar } from './ProductCardBottomBar';
import { ProductCardMediaCarousel } from './ProductCardMediaCarousel';
import { ProductCardVariantSelector } from './ProductCardVariantSelector';

export const ProductCardScreen = observer(function ProductCardScreen() {
  const { offerStore, services } = useStores();
  const { gray } = useTheme().color;
  const id = toId(useLocalSearchParams().id);
  const product = offerStore.offer?.getProductById(id);
  const { fullScreenLoadingState, errorDescription } = useLoadingStates(product);

  const [chosenVariantId, setChosenVariantId] = useState(0);
  // Until one is chosen it is the first, also of an offer that arrives late or no longer has the chosen one.
  const selectedVariant = product?.getVariantById(chosenVariantId) ?? product?.variants[0];
  const selectedVariantId = selectedVariant?.id ?? 0;
  const details = useRef<DataBottomSheetHandle<AttributeDetails>>(null);

  useFocusEffect(
    useCallback(() => {
      if (product) void offerStore.fetchCurrentProductAttributes(product);
    }, [offerStore, product]),
  );

  useEffect(() => {
    const [variant] = product?.variants ?? [];
    if (!product || !variant) return;
    services.analytics.openProductCard({
      af_content_id: variant.tarnwellFamilyId,
      af_content_type: product.group,
      af_price: product.bestPriceOption.price.value || 0,
      af_currency: variant.price.currency,
    });
    // oxlint-disable-next-line react/exhaustive-deps -- each variant that is looked at counts as a view
  }, [services, id, product, selectedVariantId]);

  const changeVariant = (newVariantId: number) => {
    if (newVariantId === selectedVariantId) return;
    services.analytics.logEvent(
      AnalyticsEventType.EVENT,
      [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.OFFER],
      'Variant changed',
      { oldVariantId: selectedVariantId, newVariantId },
    );
    setChosenVariantId(newVariantId);
  };

  const isVariantSelectorAllowed = Boolean(product?.shouldAllowVariantSelectorInProductCard);
  return (
    <LoadingStateSwitcher loadingState={fullScreenLoadingState} shouldRenderChildren {...errorDescription}>
      {product && selectedVariant ? (
        <View style={{ flex: 1 }}>
          <ScrollView showsVerticalScrollIndicator={false}>
            <ProductCardMediaCarousel data={product.images} />
            <HtmlDescription
              html={product.description}
              style={{
                padding: 16,
                paddingVertical: 24,
                borderBottomWidth: isVariantSelectorAllowed ? 0 : 1,
                borderBottomColor: gray[200],
              }}
            />
            <ProductCardVariantSelector
              title={product.variantSelectionLabel}
              isVariantSelectorAllowed={isVariantSelectorAllowed}
              variants={product.variants}
              selectedVariant={selectedVariant}
              onVariantChange={changeVariant}
            />
            <ProductCardAttributes
              attributes={product.productAttributes}
              onAttributePress={(row) => details.current?.presentWithData(row.details)}
            />
          </ScrollView>
          <ProductCardBottomBar
            product={product}
            isVariantSelectorAllowed={isVariantSelectorAllowed}
            selectedVariant={selectedVariant}
          />
          <DataBottomSheet
            ref={details}
            withScroll
            title={({ header }: AttributeDetails) => header}
            renderContent={({ image, text }) => (
              <>
                {image.src ? <OfferImage image={image} style={{ width: '100%', aspectRatio: 4 / 3 }} /> : null}
                <HtmlDescription html={text} style={{ padding: 20, textAlign: 'center' }} />
              </>
            )}
          />
        </View>
      ) : null}
    </LoadingStateSwitcher>
  );
});
