/*
 * Shows the bill of the cart as rows of a label and a value, taken from the numbers and prices in
 * the cart store. While the cart is changing, labels stay and a spinner stands in for the values,
 * so outdated amounts aren't read as final.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BodyBold, BodyNormal, H3 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { getCartChangeState } from './getCartChangeState';

export const CartBillSummarySection = observer(function CartBillSummarySection({
  style,
}: {
  style?: StyleProp<ViewStyle>;
}) {
  const { cartStore } = useStores();
  const { gray } = useTheme().color;
  const { prices, cartNumber, allOrders } = cartStore;
  // Prices can be absent while there are orders, so both are checked; the rows below rely on
  // prices being set.
  if (!allOrders.length || !prices) return null;
  const { discounts } = prices;
  const isChanging = getCartChangeState(cartStore) === LoadingState.LOADING;
  // The label is also the React key, so two rows must not translate to the same text. A discount
  // with value 5 and formatted "5.00" reads "-5.00"; with value 0 it gets no minus, and without
  // discounts the value is empty.
  const rows = [
    [t('cart:cartNumber.text'), cartNumber],
    [t('cart:billPriceSum.text'), prices.orders.formattedPrice],
    [t('cart:billDiscounts.text'), discounts ? `${discounts.value ? '-' : ''}${discounts.formattedPrice}` : ''],
    [t('cart:billDeliveryPrice.text'), t('cart:billDeliveryPriceInNextStep.text')],
  ];
  return (
    <View style={[{ gap: 12 }, style]}>
      <H3 role="heading">{t('cart:billSummary.text')}</H3>
      <View style={{ height: 1, backgroundColor: gray[200] }} />
      {rows.map(([label, value]) => (
        <View key={label} style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
          <BodyBold>{label}</BodyBold>
          {isChanging ? <ActivityIndicator color={gray[400]} /> : <BodyNormal>{value}</BodyNormal>}
        </View>
      ))}
    </View>
  );
});
