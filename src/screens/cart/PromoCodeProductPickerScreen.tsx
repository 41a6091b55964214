/*
 * Lets a person pick the orders a promo code is to be used for, up to the number of uses left. The
 * verification result comes in through the route and is mapped once to orders and a quantity.
 * Picks are kept on those order objects, where the rows, the counter and the final request read
 * them. Applying sends the picked ids to the cart store and then goes back, and a code whose
 * request got no answer may be put back into the cart's field. Params that cannot be mapped are
 * logged and lead to the cart.
 */
import { Redirect, useNavigation, useRouter } from 'expo-router';
import { useRoute } from 'expo-router/react-navigation';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { Order } from '@/stores/cart/Order';
import { type PromoCodeInfo, PromoCodeUtil } from '@/stores/cart/PromoCodeUtil';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { Check } from '@/ui/components/controls/Check';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CartItemCore } from './CartItemCore';

/** For a code that fits more orders than it may be used for. */
export const PromoCodeProductPickerScreen = observer(function PromoCodeProductPickerScreen() {
  const { cartStore, services } = useStores();
  const router = useRouter();
  const navigation = useNavigation();
  // The router's own hook decodes them once more, and with them the percent signs in the addresses of pictures.
  const { promoCodeInfo, promoCode }: { promoCodeInfo?: string; promoCode?: string } = useRoute().params ?? {};
  // The picks live on the orders inside info, so the memo matters for more than speed: it keeps
  // the same objects from render to render as long as the param is the same.
  const info = useMemo(
    () => PromoCodeUtil.mapVerifyPromoCodeResponseToPromoCodeInfo({ promoCodeInfo }),
    [promoCodeInfo],
  );
  const isValid = info !== null && Boolean(promoCode);
  // Logging is a side effect and so may not happen during rendering. The effect is declared before
  // the redirect, because hooks cannot follow an early return.
  useEffect(() => {
    if (isValid) return;
    const error = new Error('Invalid promo code info passed to PromoCodeProductPickerScreen');
    services.errorTracking.logError(error, { promoCodeInfo: info, params: { promoCodeInfo, promoCode } });
  }, [isValid, info, promoCodeInfo, promoCode, services]);
  if (!info || !promoCode) return <Redirect href="/cart" />;

  const { orders, quantityLeft } = info;
  // A function and not a value, so that a tap counts the picks as they are at that moment.
  const countSelected = () => orders.filter(({ selected }) => selected).length;
  // With one use left, a tap selects that order and deselects the others, and tapping the chosen
  // one again keeps it. With two uses and three orders, the first two taps select, a tap on the
  // third shows the warning, and a tap on a selected one frees a use again.
  const choose = (order: Order) => {
    if (quantityLeft === 1) orders.forEach((other) => other.toggleSelectionLocally(other === order));
    else if (order.selected || countSelected() < quantityLeft) order.toggleSelectionLocally();
    else toast.show({ type: 'warning', text1: t('promoCodeProductPicker:maxQuantityReached.error') });
  };
  const apply = async () => {
    const ids = orders.filter(({ selected }) => selected).map(({ id }) => id);
    const { promoCodes } = cartStore;
    // Called even when ids is empty, since it is this call that tells the person to pick
    // something.
    const result = await promoCodes.applyMultiplePromoCodesAtOnce(promoCode, ids, true);
    // With nothing picked the person has been told so, and picks.
    if (!ids.length) return;
    // Read after the await, when the state belongs to this request. It separates a missing answer
    // from a refusal, which does not bring the code back into the field.
    const isUnanswered = LoadingStateUtil.isError(promoCodes.changePromoCodeLoadingState);
    // Back in the cart's field, "Order" sends it again.
    if (isUnanswered && !promoCodes.typed.code && !promoCodes.list.some(({ code }) => code === promoCode)) {
      // Whatever the failed call returned goes into the field along with the code. If it returned
      // nothing, the spread adds nothing.
      promoCodes.setTyped({ code: promoCode, ...result });
    }
    // The screen may have been closed meanwhile.
    if (navigation.isFocused()) router.back();
  };

  return (
    <View style={{ flex: 1 }}>
      <FlatList
        data={orders}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={{ padding: 16 }}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={
          <BodyNormal style={{ paddingBottom: 16, textAlign: 'center' }}>
            {t('promoCodeProductPicker:description.text', { count: quantityLeft })}
          </BodyNormal>
        }
        renderItem={({ item }) => (
          <PromoCodeProductPickerItem order={item} withCheckbox={quantityLeft !== 1} onPress={() => choose(item)} />
        )}
      />
      <PromoCodeProductPickerBottomBar promoCodeInfo={info} onPress={() => void apply()} />
    </View>
  );
});

const Gap = () => <View style={{ height: 12 }} />;

interface PromoCodeProductPickerItemProps {
  order: Order;
  withCheckbox?: boolean;
  onPress: () => void;
}

const PromoCodeProductPickerItem = observer(function PromoCodeProductPickerItem({
  order,
  withCheckbox = false,
  onPress,
}: PromoCodeProductPickerItemProps) {
  const { color } = useTheme();
  const { selected, name } = order;
  // A component created during rendering is a new type each time, and React would remount the
  // check mark. The memo prevents that, and the inner observer follows order.selected by itself.
  // Without checkboxes it is undefined, and the green background marks the choice instead.
  const CheckComponent = useMemo(
    () => (withCheckbox ? observer(() => <Check selected={order.selected} />) : undefined),
    [withCheckbox, order],
  );
  return (
    <Pressable
      role={withCheckbox ? 'checkbox' : 'radio'}
      aria-checked={selected}
      accessibilityLabel={name}
      onPress={onPress}
    >
      <CartItemCore
        order={order}
        editable={false}
        CheckComponent={CheckComponent}
        style={!withCheckbox && selected ? { backgroundColor: color.check[100] } : undefined}
      />
    </Pressable>
  );
});

interface PromoCodeProductPickerBottomBarProps {
  promoCodeInfo: PromoCodeInfo;
  onPress: () => void;
}

const PromoCodeProductPickerBottomBar = observer(function PromoCodeProductPickerBottomBar({
  promoCodeInfo: { orders, quantityLeft },
  onPress,
}: PromoCodeProductPickerBottomBarProps) {
  const { cartStore } = useStores();
  // With three uses and two orders picked this is 1. It stays at zero or above as long as picks
  // are made through choose(), which refuses one too many. With a single use the row showing it is
  // left out.
  const remaining = quantityLeft - orders.filter(({ selected }) => selected).length;
  return (
    <BottomBar style={{ flexDirection: 'column', alignItems: 'stretch', gap: 14 }}>
      {quantityLeft > 1 ? (
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <BodyBold>{t('promoCodeProductPicker:productQuantityLeft.text')}</BodyBold>
          <BodyBold>{remaining}</BodyBold>
        </View>
      ) : null}
      <Button
        title={t('promoCodeProductPicker:bottomBarButton.title')}
        loadingState={cartStore.promoCodes.changePromoCodeLoadingState}
        onPress={onPress}
      />
    </BottomBar>
  );
});
