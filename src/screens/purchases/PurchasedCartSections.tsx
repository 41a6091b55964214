/*
 * Draws the boxed parts of an order's details: the way of delivery, the address, the invoice and
 * the payment. Each part returns null when its data is missing, so the details screen can place
 * them all without checks of its own. They share one frame with a heading, and two of them share
 * the style of a row with a picture.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import type { PurchasedCart } from '@/stores/purchases/PurchasedCart';
import { Button } from '@/ui/components/controls/Button';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold, BodyNormal, H3 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/**
 * Keeps the heading outside the border and marks it as one, so that a screen reader can jump from
 * part to part.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  const { color, radius } = useTheme();
  return (
    <View style={{ gap: 12 }}>
      <H3 role="heading">{title}</H3>
      <View style={{ padding: 16, gap: 4, borderWidth: 1, borderColor: color.gray[200], borderRadius: radius[2] }}>
        {children}
      </View>
    </View>
  );
}

/**
 * Without "as const" the values would widen to string, which the style types don't accept. The
 * section for the way of delivery spreads it to add wrapping, so a change here reaches both rows.
 */
const row = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;

export function PurchasedCartDeliveryTypeSection({ delivery }: Pick<PurchasedCart, 'delivery'>) {
  // Needs the provider alone. An order without an address still shows how it is sent.
  if (!delivery?.provider) return null;
  // A provider without an image gets the envelope icon instead, so the name starts at the same
  // place.
  const { image, name } = delivery.provider;
  // The name counts as 96 wide when the row is broken into lines. The picture, two gaps and the
  // name take 48 + 12 + 96 + 12 = 168, so in a row of 300 a button of up to 132 stays beside the
  // name and a wider one wraps.
  return (
    <Section title={t('purchasedCartDetails:deliveryType.text')}>
      <View style={{ ...row, flexWrap: 'wrap' }}>
        <CustomImage
          source={image ? { uri: image.src } : 'icon_envelope'}
          contentFit="contain"
          style={{ width: 48, height: 48 }}
        />
        {/* Where less room is left for the name, the button goes below. */}
        <BodyBold style={{ flexGrow: 1, flexShrink: 1, flexBasis: 96 }}>{name}</BodyBold>
        {delivery.trackingUrl ? (
          <Button
            type="outline"
            size="small"
            title={t('purchasedCartDetails:followDelivery.text')}
            style={{ width: 'auto' }}
            onPress={() => void delivery.openTrackingUrl()}
          />
        ) : null}
      </View>
    </Section>
  );
}

export function PurchasedCartDeliverySection({ delivery }: Pick<PurchasedCart, 'delivery'>) {
  // Both are needed: the address for the lines, and the provider to choose how the first one
  // looks.
  if (!delivery?.provider || !delivery.address) return null;
  // The first two lines are drawn in any case, the other two only if they hold something, so they
  // leave no empty rows.
  const { firstLine, secondLine, thirdLine, fourthLine } = delivery.purchasedSummary;
  // Bold for a pickup point, plain for other deliveries. The capital letter matters, as JSX takes
  // a lower-case name for a built-in element and not for this variable.
  const FirstLine = delivery.provider.isPickupPoint ? BodyBold : BodyNormal;
  return (
    <Section title={t('purchasedCartDetails:delivery.text')}>
      <FirstLine>{firstLine}</FirstLine>
      <BodyNormal>{secondLine}</BodyNormal>
      {thirdLine ? <BodyNormal>{thirdLine}</BodyNormal> : null}
      {fourthLine ? <BodyNormal>{fourthLine}</BodyNormal> : null}
    </Section>
  );
}

export function PurchasedCartInvoiceSection({ invoice }: { invoice: PurchasedCart['invoiceData'] }) {
  // Present only for an order with invoice data. The prefix and the number are joined without a
  // space: "PL" and "123" give "PL123".
  if (!invoice) return null;
  return (
    <Section title={t('purchasedCartDetails:invoiceData.text')}>
      <BodyNormal>{invoice.companyName}</BodyNormal>
      <BodyNormal>{invoice.streetWithPrefix}</BodyNormal>
      <BodyNormal>{invoice.cityWithPostCode}</BodyNormal>
      <BodyNormal>{t('purchasedCartDetails:nip.text', { nip: invoice.nipPrefix + invoice.nipNumber })}</BodyNormal>
    </Section>
  );
}

export function PurchasedCartDetailsPaymentSection({ payment }: Pick<PurchasedCart, 'payment'>) {
  // A payment without an icon still shows its name, which then takes the whole row.
  if (!payment) return null;
  return (
    <Section title={t('purchasedCartDetails:payment.text')}>
      <View style={row}>
        {payment.icon ? (
          <CustomImage source={{ uri: payment.icon.src }} contentFit="contain" style={{ width: 48, height: 48 }} />
        ) : null}
        <BodyBold style={{ flex: 1 }}>{payment.name}</BodyBold>
      </View>
    </Section>
  );
}
