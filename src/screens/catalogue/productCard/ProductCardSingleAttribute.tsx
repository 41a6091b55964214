import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import type { AttributeRow } from '@/stores/offer/Attribute';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { HtmlDescription } from '../html/HtmlDescription';
import { HtmlPromoCode } from '../html/HtmlPromoCode';
import { readHtmlText } from '../html/readHtml';
import { OfferImage } from '../OfferImage';

interface ProductCardSingleAttributeProps {
  attributeRow: AttributeRow;
  onPress: () => void;
}

/** A row with a promo code offers the code alone; others open their details when those are complete. */
export const ProductCardSingleAttribute = observer(function ProductCardSingleAttribute({
  attributeRow: { details, promoCode, icon, label, sub },
  onPress,
}: ProductCardSingleAttributeProps) {
  const isEnabled = Boolean(details.header && details.text && details.image) && !promoCode;

  const content = (
    <>
      {icon.src ? <OfferImage image={icon} contentFit="contain" style={{ width: 24, height: 24 }} /> : null}
      <View style={{ flex: 1, gap: 2 }}>
        <HtmlDescription html={label} selectable={!isEnabled} />
        <HtmlDescription html={sub} selectable={!isEnabled} />
      </View>
      {promoCode ? <HtmlPromoCode promoCode={promoCode} /> : null}
      {isEnabled ? <Icon name="icon_chevron_right" /> : null}
    </>
  );
  const row = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;
  if (!isEnabled) return <View style={row}>{content}</View>;
  return (
    <Touchable
      accessibilityLabel={t('productCard:attributeButton.accessibilityLabel', { attributeName: readHtmlText(label) })}
      onPress={onPress}
      style={row}
    >
      {content}
    </Touchable>
  );
});
