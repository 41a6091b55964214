import { Redirect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { OfferProduct } from '@/stores/offer/OfferProduct';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { Stack } from '@/ui/navigation/Stack';
import { toId } from '../routeId';
import { useLoadingStates } from '../useLoadingStates';
import { useKeepInSight } from './useKeepInSight';
import { VariantsBottomBar } from './VariantsBottomBar';
import { VariantsItem } from './VariantsItem';

const gap = 16;

export const VariantsScreen = observer(function VariantsScreen() {
  const { offerStore, services } = useStores();
  const params = useLocalSearchParams();
  const id = toId(params.id);
  const product = offerStore.offer?.getProductById(id);
  const themeColor = offerStore.offer?.getCategoryThemeColorByProductId(id);
  const { fullScreenLoadingState, errorDescription } = useLoadingStates(product);
  const { listProps, onCardLayout } = useKeepInSight(gap);

  // A banner of a single variant brings it along.
  const [chosenVariantId, setSelectedVariantId] = useState(() => toId(params.variantId));
  const selectedVariant = product?.getVariantById(chosenVariantId) ?? product?.variants[0];

  useEffect(() => {
    if (!product?.shouldAllowVariantSelectorInProductCard) return;
    services.errorTracking.logError(new Error('This product should not have VariantsScreen in its buying path'), {
      productId: product.id,
      productName: product.name,
      productTarnwellFamilyId: product.variants[0]?.tarnwellFamilyId,
      familyIdsAllowingVariantSelectorInProductCard: OfferProduct.familyIdsAllowingVariantSelectorInProductCard,
    });
  }, [product, services]);

  if (product?.variants.length === 1) {
    return (
      <>
        <Stack.Screen options={{ headerShown: false }} />
        <Redirect href={{ pathname: '/product-card/[id]', params: { id: product.id } }} />
      </>
    );
  }
  return (
    <LoadingStateSwitcher loadingState={fullScreenLoadingState} shouldRenderChildren {...errorDescription}>
      {product && selectedVariant ? (
        <View style={{ flex: 1 }}>
          <ScrollView {...listProps} contentContainerStyle={{ padding: gap, gap }}>
            {product.variants.map((variant, index) => (
              <Animated.View
                key={variant.id}
                layout={LinearTransition}
                onLayout={(event) => {
                  if (variant === selectedVariant) onCardLayout(event);
                }}
              >
                <VariantsItem
                  variant={variant}
                  index={index}
                  selectedVariantId={selectedVariant.id}
                  setSelectedVariantId={setSelectedVariantId}
                  themeColor={themeColor}
                />
              </Animated.View>
            ))}
          </ScrollView>
          <VariantsBottomBar selectedVariant={selectedVariant} />
        </View>
      ) : null}
    </LoadingStateSwitcher>
  );
});
