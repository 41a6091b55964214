/*
 * Draws an order as a card with its number, its time and the items in it. In a list the card is a
 * link to the details and can carry the status; on the details screen it is a plain box. Both
 * forms share one style and one content, so they look the same.
 */
import { observer } from 'mobx-react-lite';
import { View, type ViewStyle } from 'react-native';
import { formatMoment } from '@/common/formatMoment';
import { t } from '@/i18n/t';
import type { PurchasedCart } from '@/stores/purchases/PurchasedCart';
import { BodyBold, BodySmallBold, CaptionNormal } from '@/ui/components/text/Typography';
import { TouchableLink } from '@/ui/navigation/TouchableLink';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PurchasedOrderItem } from './PurchasedOrderItem';

interface PurchasedCartItemProps {
  purchasedCart: PurchasedCart;
  /**
   * For lists. The details screen leaves it off, as it shows the status in a heading of its own.
   */
  withStatus?: boolean;
  /** The card leads nowhere. */
  disabled?: boolean;
}

export const PurchasedCartItem = observer(function PurchasedCartItem({
  purchasedCart,
  withStatus = false,
  disabled = false,
}: PurchasedCartItemProps) {
  const { color, radius } = useTheme();
  const { id, status, cartNumber, orderedAt, allOrders } = purchasedCart;
  const time = formatMoment(orderedAt?.value);
  // Stays empty unless the status is both wanted and known, and is then left out of the card as
  // well as of the label.
  const statusText = withStatus && status ? t(`purchases:${status}`) : '';
  const card: ViewStyle = {
    padding: 16,
    borderWidth: 1,
    borderColor: color.gray[200],
    borderRadius: radius[2],
    backgroundColor: color.white,
  };
  // The second check, of status itself, lets TypeScript use it to pick the colour. Each order's
  // key includes its index, so keys stay unique even if an id comes twice. The first order has
  // index 0 and so gets no line above it.
  const content = (
    <>
      {statusText && status ? (
        <BodySmallBold style={{ color: color.status[status], marginBottom: 8 }}>{statusText}</BodySmallBold>
      ) : null}
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          justifyContent: 'space-between',
          alignItems: 'flex-end',
          columnGap: 12,
        }}
      >
        <View style={{ flexShrink: 1 }}>
          <CaptionNormal>{t('purchases:orderNo.text')}</CaptionNormal>
          <BodyBold>{cartNumber}</BodyBold>
        </View>
        {time ? <CaptionNormal>{time}</CaptionNormal> : null}
      </View>
      <View style={{ marginTop: 4, marginBottom: -8 }}>
        {allOrders.map((order, index) => (
          <View key={`${order.id}-${index}`} style={{ borderTopWidth: index ? 1 : 0, borderTopColor: color.gray[200] }}>
            <PurchasedOrderItem purchasedOrder={order} />
          </View>
        ))}
      </View>
    </>
  );
  // Without the link there is no label for the whole card either, so a screen reader goes through
  // the texts inside.
  if (disabled) return <View style={card}>{content}</View>;
  // Joins just the parts that are there. With a status it may read "Sent, Order no. 123, 5 May";
  // without status and time, "Order no. 123".
  const label = [statusText, `${t('purchases:orderNo.text')} ${cartNumber}`, time].filter(Boolean).join(', ');
  return (
    <TouchableLink href={`/purchases/${id}`} accessibilityLabel={label} pressedOpacity={0.9} style={card}>
      {content}
    </TouchableLink>
  );
});
