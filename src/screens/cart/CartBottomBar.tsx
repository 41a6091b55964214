/*
 * Draws the bar below the cart. With orders and prices it offers the order button with the total;
 * otherwise it offers a way to the home route. Loading states from the cart store decide whether
 * ordering is possible and whether the total or a spinner is shown. The place above the order
 * button holds the exclusion message or, failing that, a link to cross-selling products.
 */
import { useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, Text, type ViewProps } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { AlertBox } from '@/ui/components/displays/AlertBox';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { getCartChangeState } from './getCartChangeState';
import { useSubmitCart } from './useSubmitCart';

const { LOADING } = LoadingState;

export const CartBottomBar = observer(function CartBottomBar({
  style,
  onLayout,
}: Pick<ViewProps, 'style' | 'onLayout'>) {
  const { cartStore, smartStore } = useStores();
  const { color, radius, button } = useTheme();
  const { submitOrder } = useSubmitCart();
  const router = useRouter();
  const { allOrders, prices, cartExclusionsMessage, fetchCartLoadingState } = cartStore;

  // While the cart is still being fetched nothing is drawn, so the way to the products doesn't
  // flash up before the orders arrive. No bar is mounted then, so onLayout isn't passed to
  // anything either.
  if (!allOrders.length || !prices) {
    if (fetchCartLoadingState === LOADING) return null;
    return (
      <BottomBar style={style} onLayout={onLayout}>
        <Button
          type="outline"
          title={t('cart:goToProductsButton.title')}
          style={{ flex: 1 }}
          onPress={() => router.navigate('/')}
        />
      </BottomBar>
    );
  }

  const { verifyPromoCodeLoadingState } = cartStore.promoCodes;
  const changes = [fetchCartLoadingState, getCartChangeState(cartStore), verifyPromoCodeLoadingState];
  const isBusy = LoadingStateUtil.getCombinedLoadingState(changes) === LOADING;
  // A running exclusion check blocks ordering and hides the cross-selling link, but doesn't count
  // as busy: the button is disabled and still shows the total, since the check doesn't replace the
  // total with a spinner.
  const isSettled = !isBusy && cartStore.cartExclusionsLoadingState !== LOADING;
  // An exclusion message keeps the button disabled even after everything has settled; it has to
  // become an empty string before the order can be submitted.
  const isDisabled = cartExclusionsMessage !== '' || !isSettled;
  // The total is passed as the button's right icon, outside its title, so it takes on the primary
  // text style by hand, and the disabled one along with the button.
  const { text, disabled } = button.primary;
  return (
    <BottomBar style={[{ flexDirection: 'column', alignItems: 'stretch', gap: 12 }, style]} onLayout={onLayout}>
      {cartExclusionsMessage ? (
        <AlertBox
          text={cartExclusionsMessage}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: 12,
            padding: 12,
            borderRadius: radius[2],
            backgroundColor: color.warning[200],
          }}
        >
          <CustomImage source="icon_error" style={{ width: 24, height: 24 }} />
          <BodySmallNormal style={{ flex: 1 }}>{cartExclusionsMessage}</BodySmallNormal>
        </AlertBox>
      ) : isSettled && smartStore.crossSelling.projectPropositions.length ? (
        <Button
          type="link"
          size="small"
          title={t('cart:addAdditionalProductsButton.title')}
          style={{ alignSelf: 'flex-end' }}
          onPress={() => router.navigate('/cart/cross-selling-products')}
        />
      ) : null}
      <Button
        title={t('cart:orderButton.title')}
        disabled={isDisabled}
        innerBoxStyle={{ width: '100%', justifyContent: 'space-between', paddingHorizontal: 16 }}
        rightIcon={
          isBusy ? (
            <ActivityIndicator color={text.color} />
          ) : (
            <Text style={[text, isDisabled && disabled.text]}>{prices.orders.formattedPrice}</Text>
          )
        }
        onPress={() => void submitOrder()}
      />
    </BottomBar>
  );
});
