/*
 * Shows the cart's orders, delivery, invoice form and totals, with a button below them that places
 * the order. What is drawn comes from the summary that usePayCart returns, not from the cart store
 * directly, since the store moves on to the next cart while the ordered one is still being paid. A
 * press on the button runs pay, which first asks the invoice section to validate itself through a
 * shared ref. On each focus the screen reports itself to analytics, pauses touches and has
 * showCart check that this step still fits the cart.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import type { Price } from '@/common/offer/Price';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { FullScreenLoadingProgress } from '@/ui/components/displays/FullScreenLoadingProgress';
import { FormKeyboardAwareScrollView } from '@/ui/components/inputs/FormKeyboardAwareScrollView';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { pauseTouchLonger } from '@/ui/components/touch/pauseTouch';
import { CartSummaryInvoiceSection, type InvoiceSectionHandle } from './CartSummaryInvoiceSection';
import {
  CartSummaryDeliveryDataSection,
  CartSummaryDeliveryTypeSection,
  CartSummaryOrderSection,
  CartSummaryTotals,
} from './CartSummarySections';
import { usePayCart } from './usePayCart';

/** The last look before the order is placed. */
export const CartSummaryScreen = observer(function CartSummaryScreen() {
  const { services } = useStores();
  // The section below fills this ref. While it is null, pay gets undefined from validate and stops
  // before anything is ordered.
  const invoice = useRef<InvoiceSectionHandle>(null);
  const { summary, isBusy, pay, showCart } = usePayCart(invoice);
  const { orders, prices, delivery } = summary;

  // Focus effects run again when their callback changes, so each one is wrapped in useCallback. An
  // inline function would repeat the effect on every render while the screen is focused.
  useFocusEffect(useCallback(() => services.analytics.openCartSummary(), [services]));
  // The button that orders lies where the one that leads here was.
  useFocusEffect(useCallback(() => pauseTouchLonger(), []));
  // After a payment, the browser's back button leads to the next cart.
  useFocusEffect(useCallback(() => void showCart(), [showCart]));

  // Has to stay below the hooks, which must run in the same order on every render. It also narrows
  // prices and delivery, so the code below can read them without checks.
  if (!prices || !delivery) return <FullScreenLoadingProgress />;
  return (
    <View style={{ flex: 1 }}>
      <FormKeyboardAwareScrollView bounces={false} contentContainerStyle={{ flexGrow: 1 }}>
        <View style={{ flexGrow: 1, padding: 16, paddingBottom: 32, gap: 24 }}>
          <CartSummaryOrderSection orders={orders} />
          <CartSummaryDeliveryTypeSection delivery={delivery} />
          <CartSummaryDeliveryDataSection delivery={delivery} />
          <CartSummaryInvoiceSection ref={invoice} />
        </View>
        <CartSummaryTotals delivery={delivery.provider?.price} discounts={prices.discounts} />
      </FormKeyboardAwareScrollView>
      <CartSummaryBottomBar sum={prices.sum} disabled={isBusy} onButtonPress={() => void pay()} />
    </View>
  );
});

interface CartSummaryBottomBarProps {
  sum: Price;
  disabled: boolean;
  onButtonPress: () => void;
}

const CartSummaryBottomBar = ({ sum, disabled, onButtonPress }: CartSummaryBottomBarProps) => (
  <BottomBar hideShadow style={{ flexDirection: 'column', alignItems: 'stretch', paddingTop: 12 }}>
    <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
      <BodyNormal>{t('cartSummary:bottomBarPriceSum.text')}</BodyNormal>
      <BodyBold>{sum.formattedPrice}</BodyBold>
    </View>
    <Button title={t('cartSummary:bottomBarButton.title')} disabled={disabled} onPress={onButtonPress} />
  </BottomBar>
);
