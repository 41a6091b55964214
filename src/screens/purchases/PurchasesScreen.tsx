import { useFocusEffect, useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { PurchasedCart } from '@/stores/purchases/PurchasedCart';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { LongList } from '@/ui/components/displays/LongList';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { PurchasedCartItem } from './PurchasedCartItem';

export const PurchasesScreen = observer(function PurchasesScreen() {
  const { purchasesStore } = useStores();
  const { purchasedCarts, fetchPurchasedCartsLoadingState } = purchasesStore;
  const { bottom } = useSafeAreaInsets();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isEmpty = purchasedCarts.length === 0;

  useEffect(() => void purchasesStore.fetchPurchasedCarts(), [purchasesStore]);
  useFocusEffect(
    useCallback(() => {
      // Also when the end of a payment has asked for it, before this screen came into sight.
      if (!isEmpty) showFailure(fetchPurchasedCartsLoadingState);
    }, [isEmpty, fetchPurchasedCartsLoadingState]),
  );
  const refresh = async () => {
    setIsRefreshing(true);
    await purchasesStore.fetchPurchasedCarts();
    setIsRefreshing(false);
  };

  return (
    // A failure leaves a list in sight: pulling it down asks once more. Without one it must not look as if there were none.
    <LoadingStateSwitcher
      loadingState={isRefreshing ? LoadingState.DONE : fetchPurchasedCartsLoadingState}
      shouldRenderChildren={!isEmpty}
      tryAgainCallback={isEmpty ? () => void purchasesStore.fetchPurchasedCarts() : undefined}
    >
      <View style={{ flex: 1 }}>
        <LongList
          data={purchasedCarts}
          keyExtractor={getId}
          renderItem={renderCart}
          gap={16}
          empty={<PurchasesEmptyList />}
          contentContainerStyle={{ flexGrow: 1, padding: 16, paddingBottom: 24 + (isEmpty ? 0 : bottom) }}
          refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />}
        />
        <PurchasesListBottomBar isListEmpty={isEmpty} />
      </View>
    </LoadingStateSwitcher>
  );
});

/** The list that stays may lack the newest order, or call one unpaid that is paid. */
function showFailure(state: LoadingState): void {
  if (!LoadingStateUtil.isError(state)) return;
  const isOffline = state === LoadingState.NO_CONNECTION;
  const text1 = t(isOffline ? 'common:defaultNoInternetTitle.text' : 'common:defaultErrorTitle.text');
  toast.show({ type: 'warning', text1, trouble: 'purchases' });
}

const getId = ({ id }: PurchasedCart) => String(id);
const renderCart = (cart: PurchasedCart) => <PurchasedCartItem purchasedCart={cart} withStatus />;

const PurchasesEmptyList = () => (
  <View style={{ flex: 1, justifyContent: 'center' }}>
    <CircleWithIcon
      icon="icon_empty_cart"
      title={t('purchases:emptyListTitle.text')}
      subtitle={t('purchases:emptyListDescription.text')}
    />
  </View>
);

function PurchasesListBottomBar({ isListEmpty }: { isListEmpty: boolean }) {
  const router = useRouter();
  if (!isListEmpty) return null;
  return (
    <BottomBar>
      <Button
        title={t('purchases:goToProductsButton.title')}
        style={{ flex: 1 }}
        onPress={() => router.navigate('/')}
      />
    </BottomBar>
  );
}
