/*
 * Wraps the cart's stack of screens in one loading and error layer fed by the cart, payment and
 * editor stores. The payment state is nested in the checkout state, and the checkout and opening
 * states together decide what the switcher shows and whether the section is held. The payment
 * state is also read on its own, because recovery has to know whether the failure came after the
 * order was placed. Recovery resets the stores first and then heads for the purchases, a lost
 * order or the cart. Coming into focus with an order in doubt starts the lost order path as well.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { UploadHeader } from '@/screens/checkout/upload/UploadHeader';
import { useLostOrder } from '@/screens/checkout/useLostOrder';
import { useLeavePayment } from '@/screens/payment/useLeavePayment';
import { SectionStack } from '@/screens/shell/SectionStack';
import { useHeldSection } from '@/screens/shell/useHeldSection';
import { CartSummaryServerValidationCode as Code } from '@/stores/cart/CartSummaryUtil';
import { PromoCodeUtil } from '@/stores/cart/PromoCodeUtil';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';

/** Only the cart itself can mend these. */
const codesToMendInCart: readonly (number | null)[] = [
  Code.DURING_EDITION,
  Code.OVERDUE_PROJECT,
  Code.UNORDERABLE,
  Code.PRICE_ERROR,
  Code.CART_ALREADY_ORDERED,
  Code.NON_MOBILE_PROJECTS,
  Code.PROMO_CODE_REQUIRES_EXACT_QUANTITY,
  Code.CROSS_SELLING_ERROR,
  Code.INACTIVE_PROMO_CODE,
  Code.SYSTEM_NUMBER_ERROR,
  Code.PROMO_CODE_ONLY_FOR_NEW_CLIENTS,
];

const modal = NavigationUtil.confirmationModalScreenOptions;

/**
 * Takes the whole route params object, since the mapping reads the promo code info out of it.
 * Without params it maps an empty object, and when no info results the count is undefined instead
 * of the title throwing.
 */
function getPickerTitle(params: object | undefined): string {
  const info = PromoCodeUtil.mapVerifyPromoCodeResponseToPromoCodeInfo(params ?? {});
  return t('promoCodeProductPicker:header.title', { count: info?.quantityLeft });
}

/** The road from the cart to the payment. Its last steps, and the opening of a project, cover all of it. */
export const CartStack = observer(function CartStack() {
  const { cartStore, paymentStore, editorStore } = useStores();
  const leavePayment = useLeavePayment();
  const leadToLostOrder = useLostOrder();
  // Kept as a value of its own besides being part of checkoutState: recover() treats an error here
  // as "ordered but not paid", which an error in the cart's own calls does not mean.
  const paymentState = LoadingStateUtil.getCombinedState([
    paymentStore.checkoutLoadingState,
    paymentStore.fetchPaymentOptionsLoadingState,
    paymentStore.expressDeliveryCheckoutLoadingState,
  ]);
  const checkoutState = LoadingStateUtil.getCombinedState([
    cartStore.updateInvoiceDataLoadingState,
    cartStore.completeCartLoadingState,
    cartStore.fetchInvoiceDataLoadingState,
    paymentState,
  ]);
  const openingState = LoadingStateUtil.getCombinedLoadingState([
    editorStore.openProjectLoadingState,
    editorStore.openProjectPropositionLoadingState,
    cartStore.orderValidationLoadingState,
  ]);
  // One of the two being under way is enough, so both placing an order and opening a project hold
  // the section.
  const isRunning = [checkoutState, openingState].includes(LoadingState.LOADING);
  useHeldSection(isRunning);
  // The callback has to keep its identity between renders, because useFocusEffect runs again
  // whenever it gets a new one while the screen is focused. Without useCallback each re-render
  // during checkout could ask about the lost order again.
  useFocusEffect(
    useCallback(() => {
      // An order that is just being placed, or the question that was asked when the cart was last in sight.
      const isUnderWay = cartStore.completeCartLoadingState === LoadingState.LOADING;
      // The promise is dropped on purpose: a focus effect may return nothing but a clean-up
      // function.
      if (cartStore.isOrderInDoubt && !isUnderWay) void leadToLostOrder();
    }, [cartStore, leadToLostOrder]),
  );

  const { summaryErrorCode, summaryErrorMessage } = cartStore;
  const isMendedInCart = codesToMendInCart.includes(summaryErrorCode);
  const recover = async () => {
    // Taken from the state this render saw, so clearing the checkout state three lines down does
    // not change the answer. The branches depend on it.
    const isOrdered = LoadingStateUtil.isError(paymentState);
    cartStore.resetSummaryLoadingStates();
    cartStore.resetInvoiceLookUp();
    paymentStore.clearCheckoutLoadingState();
    if (isOrdered) {
      // Only its payment is missing: it waits among the purchases.
      leavePayment('/purchases');
    } else if (!(await leadToLostOrder()) && isMendedInCart) {
      // Goes back to the cart already in the stack instead of pushing a second one, and then
      // reloads it, since the cart's content is what has to be mended.
      router.dismissTo('/cart');
      void cartStore.fetchCart();
    }
  };

  return (
    <LoadingStateSwitcher
      loadingState={LoadingStateUtil.getCombinedState([checkoutState, openingState])}
      shouldRenderChildren
      errorMessage={summaryErrorMessage}
      errorButtonTitle={isMendedInCart ? t('cartSummary:goBackToCartErrorButton.title') : undefined}
      tryAgainCallback={() => void recover()}
    >
      <SectionStack title={t('cart:header.title')} withoutCartButton>
        <Stack.Screen
          name="addons/[orderId]"
          options={{ ...modal, headerTitle: undefined, headerRight: () => null, title: t('orderAddons:header.title') }}
        />
        <Stack.Screen
          name="promo-code-product-picker"
          options={({ route }) => ({ ...modal, headerTitle: undefined, title: getPickerTitle(route.params) })}
        />
        <Stack.Screen
          name="remove-project-confirmation"
          options={{ ...modal, title: t('cart:removeProjectConfirmationTitle.text') }}
        />
        <Stack.Screen name="delivery-providers" options={{ title: t('deliveryProviders:header.title') }} />
        <Stack.Screen name="delivery-address" options={{ title: t('deliveryAddress:header.title') }} />
        <Stack.Screen name="pickup-delivery-data" options={{ title: t('pickupDeliveryData:header.title') }} />
        <Stack.Screen name="pickup-point/index" options={{ title: t('pickupPoint:header.title') }} />
        <Stack.Screen
          name="pickup-point/select-point"
          options={{ ...modal, headerShown: false, title: t('pickupPointSelect:pickPoint.placeholder') }}
        />
        <Stack.Screen name="cross-selling-products" options={{ title: t('crossSellingProducts:header.title') }} />
        <Stack.Screen
          name="foreground-upload"
          options={{
            title: t('upload:header.title'),
            // On the first screen of a stack there is no back entry, so goBack arrives as
            // undefined and the header can tell that there is nowhere to return to.
            header: ({ back, navigation }) => <UploadHeader goBack={back && navigation.goBack} />,
          }}
        />
        <Stack.Screen name="upload-error" options={modal} />
        <Stack.Screen name="summary" options={{ title: t('cartSummary:header.title') }} />
        <Stack.Screen name="nip-prefix" options={{ title: t('invoicePrefix:header.title') }} />
      </SectionStack>
    </LoadingStateSwitcher>
  );
});
