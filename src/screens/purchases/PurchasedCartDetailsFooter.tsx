/*
 * Lists the price of the orders, that of the delivery and, below a thin line, the sum. Nothing is
 * added up here: the three prices come ready from the cart.
 */
import { View } from 'react-native';
import type { Price } from '@/common/offer/Price';
import { t } from '@/i18n/t';
import type { PurchasedCart } from '@/stores/purchases/PurchasedCart';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/**
 * Takes a Price rather than a text, so the amounts are all formatted in one way.
 */
const Row = ({ label, price }: { label: string; price: Price }) => (
  <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
    <BodyNormal>{label}</BodyNormal>
    <BodyBold>{price.formattedPrice}</BodyBold>
  </View>
);

/** What the order cost. */
export function PurchasedCartDetailsFooter({ prices }: Pick<PurchasedCart, 'prices'>) {
  const { gray } = useTheme().color;
  // Leaves out the rows only. The bar that a caller puts around them is still drawn, so whether to
  // show it has to be decided there.
  if (!prices) return null;
  return (
    <View style={{ alignSelf: 'stretch', flex: 1, gap: 8 }}>
      <Row label={t('purchasedCartDetails:finalPrice.text')} price={prices.orders} />
      <Row label={t('purchasedCartDetails:delivery.text')} price={prices.delivery} />
      <View style={{ height: 1, backgroundColor: gray[300] }} />
      <Row label={t('purchasedCartDetails:saldo.text')} price={prices.sum} />
    </View>
  );
}
