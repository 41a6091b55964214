/*
 * Shows the field for entering a promo code and, below it, the codes the cart store holds, each
 * with a button to remove it. The list is read from the store on render, so a change to it redraws
 * the section.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import type { PromoCode } from '@/stores/cart/PromoCode';
import { useStores } from '@/stores/useStores';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodyBold, CaptionNormal } from '@/ui/components/text/Typography';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CartRoundIconButton } from './CartRoundIconButton';
import { CartSectionHeader } from './CartSectionHeader';
import { PromoCodeInput } from './PromoCodeInput';

export const CartPromoCodeSection = observer(function CartPromoCodeSection() {
  const { cartStore } = useStores();
  // The whole section goes when the last order does, input included, even if the store still lists
  // codes.
  if (!cartStore.allOrders.length) return null;
  // The code serves as the React key, so the list must not hold the same code twice.
  return (
    <View style={{ gap: 8, marginHorizontal: 16 }}>
      <CartSectionHeader title={t('cart:promoCodesSectionTitle.text')} noLine />
      <PromoCodeInput />
      {cartStore.promoCodes.list.map((promoCode) => (
        <PromoCodeItem key={promoCode.code} promoCode={promoCode} />
      ))}
    </View>
  );
});

/**
 * One promo code with its description. The row is told its code and takes the store itself, so the
 * section passes no callback.
 */
function PromoCodeItem({ promoCode }: { promoCode: PromoCode }) {
  const { cartStore } = useStores();
  const { color, radius } = useTheme();
  const { code, description } = promoCode;
  const remove = () => {
    // Not awaited, so that the pause begins with the press and a second tap can't hit the
    // neighboring code while the removal is still running.
    void cartStore.promoCodes.removePromoCode(promoCode);
    // The next one moves up under the finger.
    pauseTouch();
  };
  // The colored square of 72 sets the least height of the row. It reaches the row's edges, so
  // hidden overflow is what cuts it to the rounded corners.
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingRight: 12,
        overflow: 'hidden',
        borderWidth: 1,
        borderColor: color.gray[200],
        borderRadius: radius[2],
      }}
    >
      <View
        style={{
          width: 72,
          height: 72,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: color.check[400],
        }}
      >
        <Icon name="icon_promo_code" size={32} color={color.white} />
      </View>
      <View style={{ flex: 1, alignItems: 'flex-start', gap: 4 }}>
        <BodyBold>{code}</BodyBold>
        <CaptionNormal style={{ paddingHorizontal: 8, paddingVertical: 2, backgroundColor: color.gray[100] }}>
          {description}
        </CaptionNormal>
      </View>
      <CartRoundIconButton
        icon="icon_bin"
        accessibilityLabel={t('cart:removePromoCodeButton.accessibilityLabel', { promoCode: code })}
        onPress={remove}
      />
    </View>
  );
}
