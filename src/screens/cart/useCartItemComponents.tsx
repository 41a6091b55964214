/*
 * Builds the components that fill the slots of an order's card in the cart. The badges need no
 * data and live at module level, while the menu button, the checkbox and the counter close over
 * the order inside one memo. Presses go to the store or to the caller's handler.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import type { CartStore } from '@/stores/cart/CartStore';
import type { Order } from '@/stores/cart/Order';
import { Check } from '@/ui/components/controls/Check';
import { Counter } from '@/ui/components/controls/Counter';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { NoteBold } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CartRoundIconButton } from './CartRoundIconButton';
import type { CartItemSlots } from './CartItemCore';

/**
 * A radius of half the height, 10 of 20, gives both badges fully round ends.
 */
const pill = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 4,
  height: 20,
  paddingHorizontal: 8,
  borderRadius: 10,
} as const;

function ExclusionWarningBadge() {
  const { warning, gray } = useTheme().color;
  return (
    <View style={[pill, { backgroundColor: warning[300] }]}>
      <CustomImage source="icon_error" style={{ width: 12, height: 12 }} />
      <NoteBold style={{ color: gray[500] }}>{t('cart:exclusionWarningBadgeLabel.text')}</NoteBold>
    </View>
  );
}

function UploadBadge() {
  const { check, white } = useTheme().color;
  return (
    <View style={[pill, { backgroundColor: check[400] }]}>
      <NoteBold style={{ color: white }}>{t('cart:uploadedBadgeLabel.text')}</NoteBold>
    </View>
  );
}

/** What the cart puts on the card of an order. They stay the same components, or each redraw would mount them anew. */
export const useCartItemComponents = (
  cartStore: Pick<CartStore, 'changeOrderQuantity' | 'toggleOrderSelection'>,
  order: Order,
  editable: boolean,
  onPressMoreButton?: (order: Order) => void,
): CartItemSlots =>
  useMemo(
    () => ({
      ExclusionWarningBadge,
      UploadBadge,
      // The memo depends on onPressMoreButton, so a caller that passes a new function on each
      // render gets new component types and has the slots mounted anew. Without a handler the
      // button is still drawn, but a press does nothing.
      MenuIcon: () => (
        <CartRoundIconButton
          type="icon"
          icon="more-horiz"
          accessibilityLabel={t('cart:moreButton.accessibilityLabel')}
          onPress={() => onPressMoreButton?.(order)}
        />
      ),
      CheckComponent: observer(function OrderCheck() {
        // A card that can't be edited has no checkbox at all, rather than a disabled one.
        if (!editable) return null;
        // Read inside this observer, so a change of the selection redraws the checkbox alone. The
        // label names what a press will do: a selected order gets the "deselectOrder" text.
        const { selected, name: orderName } = order;
        const label = t(`cart:${selected ? 'deselectOrder' : 'selectOrder'}.accessibilityLabel`, { orderName });
        return (
          <Touchable
            role="checkbox"
            aria-checked={selected}
            accessibilityLabel={label}
            onPress={() => cartStore.toggleOrderSelection(order)}
          >
            <Check selected={selected} />
          </Touchable>
        );
      }),
      ProjectCounter: observer(function OrderCounter() {
        // Presses send an absolute number based on the quantity last drawn: at 2, plus asks for 3
        // and minus for 1.
        const { quantity } = order;
        if (!editable || !order.isQuantityEditable) return null;
        return (
          <Counter
            count={quantity}
            onPlusPress={() => cartStore.changeOrderQuantity(order, quantity + 1)}
            onMinusPress={() => cartStore.changeOrderQuantity(order, quantity - 1)}
            plusAccessibilityLabel={t('cart:addCopy.accessibilityLabel')}
            minusAccessibilityLabel={t('cart:removeCopy.accessibilityLabel')}
          />
        );
      }),
    }),
    [cartStore, order, editable, onPressMoreButton],
  );
