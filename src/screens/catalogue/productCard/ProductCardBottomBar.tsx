import { observer } from 'mobx-react-lite';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import type { OfferProduct } from '@/stores/offer/OfferProduct';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { PriceText } from '@/ui/components/text/PriceText';

interface ProductCardBottomBarProps {
  product: OfferProduct;
  isVariantSelectorAllowed: boolean;
  selectedVariant: Variant;
}

export const ProductCardBottomBar = observer(function ProductCardBottomBar({
  product,
  isVariantSelectorAllowed,
  selectedVariant,
}: ProductCardBottomBarProps) {
  const { editorStore, services } = useStores();

  const openNewProjectOrNavigateToVariantsScreen = () => {
    services.analytics.logEvent(
      AnalyticsEventType.EVENT,
      [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.OFFER],
      'Next',
      { isVariantSelectorAllowed, ...(isVariantSelectorAllowed && { selectedVariantId: selectedVariant.id }) },
    );
    if (isVariantSelectorAllowed || product.variants.length === 1) void editorStore.openNewProject(selectedVariant);
    else router.navigate({ pathname: '/variants/[id]', params: { id: product.id } });
  };

  return (
    <BottomBar style={{ flexWrap: 'wrap' }}>
      <PriceText
        size="large"
        priceOption={selectedVariant.bestPriceOption}
        shouldHidePiece={!isVariantSelectorAllowed}
        shouldShowFromPrefix={product.isPriceRangesAvailable}
      />
      <Button
        title={t('productCard:bottomBarSubmitButton.title')}
        disabled={editorStore.openNewProjectLoadingState === LoadingState.LOADING}
        onPress={openNewProjectOrNavigateToVariantsScreen}
        style={{ width: 'auto', marginLeft: 'auto' }}
      />
    </BottomBar>
  );
});
