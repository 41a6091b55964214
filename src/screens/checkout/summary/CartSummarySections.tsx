/*
 * Draws the read-only blocks of the cart summary: orders, delivery type, delivery address and
 * totals. The first three share the bordered Section frame, while the totals are a grey strip of
 * their own. Everything arrives through props and nothing is written back, so the caller decides
 * whether a live cart or a kept snapshot is shown. The two delivery blocks draw nothing when their
 * part of the delivery is missing, whereas the totals keep both rows and leave the amount empty.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Price } from '@/common/offer/Price';
import { t } from '@/i18n/t';
import type { Order } from '@/stores/cart/Order';
import type { Delivery } from '@/stores/delivery/Delivery';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { PriceText } from '@/ui/components/text/PriceText';
import { Tags } from '@/ui/components/text/Tags';
import { BodyBold, BodyNormal, CaptionNormal, H3 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { color, radius } = useTheme();
  return (
    <View style={{ gap: 12 }}>
      <BodyBold role="heading">{title}</BodyBold>
      <View style={{ padding: 12, borderWidth: 1.5, borderColor: color.gray[200], borderRadius: radius[2] }}>
        {children}
      </View>
    </View>
  );
}

/**
 * The divider belongs to the top of an order, not to the bottom: index 0 is falsy and gets no
 * style, so three orders have two lines between them and none at the frame's edges.
 */
export function CartSummaryOrderSection({ orders }: { orders: readonly Order[] }) {
  const { gray } = useTheme().color;
  return (
    <Section title={t('cartSummary:ordersSectionTitle.text')}>
      {orders.map((order, index) => (
        <View
          key={order.id}
          style={index ? { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: gray[200] } : undefined}
        >
          <CartSummaryOrderItem order={order} />
        </View>
      ))}
    </Section>
  );
}

/**
 * An observer of its own, so a change inside one order can redraw that row without the section
 * around it.
 */
const CartSummaryOrderItem = observer(function CartSummaryOrderItem({ order }: { order: Order }) {
  const { color } = useTheme();
  // The discount counts as present when there is a price object, whatever its amount. With a sum
  // of 50 and a discounted sum of 40, 50 is struck through and 40 is the price. Without a
  // discounted sum the struck line is left out and 50 is the price.
  const { thumbnail, name, tags, sumPrice, sumDiscountPrice } = order;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <ProjectThumbnail source={thumbnail} size={72} />
      {/* Large text takes the price below the name. */}
      <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 }}>
        <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: '60%', gap: 6 }}>
          <BodyBold numberOfLines={2}>{name}</BodyBold>
          <Tags tags={tags} />
        </View>
        <View style={{ alignItems: 'flex-end' }}>
          {sumDiscountPrice ? (
            <CaptionNormal style={{ color: color.gray[400], textDecorationLine: 'line-through' }}>
              {sumPrice.formattedPrice}
            </CaptionNormal>
          ) : null}
          <PriceText size="small" shouldHidePiece priceOption={{ price: sumDiscountPrice ?? sumPrice }} />
        </View>
      </View>
    </View>
  );
});

export function CartSummaryDeliveryTypeSection({ delivery }: { delivery: Delivery }) {
  // The pickup point is shown only when the provider also works with pickup points. One that is
  // still set beside another kind of provider therefore stays hidden.
  const { provider, pickupPoint } = delivery;
  if (!provider) return null;
  return (
    <Section title={t('cartSummary:deliveryTypeSectionTitle.text')}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
        <View style={{ flex: 1, gap: 4 }}>
          <BodyBold>{provider.name}</BodyBold>
          {provider.isPickupPoint && pickupPoint ? (
            <>
              <BodyNormal>{pickupPoint.title}</BodyNormal>
              <BodyNormal>{pickupPoint.cityWithPostCode}</BodyNormal>
            </>
          ) : null}
          {provider.deliveryDescription ? <CaptionNormal>{provider.deliveryDescription}</CaptionNormal> : null}
        </View>
        {provider.price ? <H3>{provider.price.formattedPrice}</H3> : null}
      </View>
    </Section>
  );
}

export function CartSummaryDeliveryDataSection({ delivery }: { delivery: Delivery }) {
  const { summary } = delivery;
  if (!summary) return null;
  // The first two lines are always drawn, and the third only when it has text, so an empty one
  // leaves no blank row.
  const { firstLine, secondLine, thirdLine } = summary;
  return (
    <Section title={t('cartSummary:deliveryAddressSectionTitle.text')}>
      <BodyNormal>{firstLine}</BodyNormal>
      <BodyNormal>{secondLine}</BodyNormal>
      {thirdLine ? <BodyNormal>{thirdLine}</BodyNormal> : null}
    </Section>
  );
}

/**
 * Null and undefined are treated alike: the row keeps its label and has no amount. The screen
 * passes undefined when there is no provider.
 */
interface CartSummaryTotalsProps {
  delivery: Price | null | undefined;
  discounts: Price | null | undefined;
}

export function CartSummaryTotals({ delivery, discounts }: CartSummaryTotalsProps) {
  const { gray } = useTheme().color;
  // The const assertion keeps each pair a tuple, so label stays a string and price a Price when
  // the rows are taken apart. The labels also serve as React keys and so must differ from each
  // other.
  const rows = [
    [t('cartSummary:bottomBarDelivery.text'), delivery],
    [t('cartSummary:bottomBarDiscounts.text'), discounts],
  ] as const;
  return (
    <View style={{ gap: 8, paddingHorizontal: 20, paddingTop: 20, backgroundColor: gray[100] }}>
      <BodyBold>{t('cartSummary:bottomBarSummary.text')}</BodyBold>
      {rows.map(([label, price]) => (
        <View key={label} style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <BodyNormal>{label}</BodyNormal>
          <BodyNormal>{price?.formattedPrice}</BodyNormal>
        </View>
      ))}
      <View style={{ height: 1, marginTop: 8, backgroundColor: gray[200] }} />
    </View>
  );
}
