/*
 * Makes an order's card pressable and fills it in. A hook builds the parts that depend on the
 * cart, the card lays them out, and a tap toggles the order's selection in the cart store.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { Order } from '@/stores/cart/Order';
import { useStores } from '@/stores/useStores';
import { CartItemAddonSection } from './CartItemAddonSection';
import { CartItemCore } from './CartItemCore';
import { useCartItemComponents } from './useCartItemComponents';

interface CartItemProps {
  order: Order;
  onPressMoreButton?: (order: Order) => void;
  /**
   * When false, the tap is off and the add-on footer is left out; the hook and the card get the
   * flag too.
   */
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** An order of the cart. A tap anywhere chooses whether it is ordered now; keyboards and screen readers use its box. */
export const CartItem = observer(function CartItem({
  order,
  onPressMoreButton,
  editable = true,
  style,
}: CartItemProps) {
  const { cartStore } = useStores();
  const slots = useCartItemComponents(cartStore, order, editable, onPressMoreButton);
  // An accessible parent would merge its children into one element for screen readers, so the
  // wrapper opts out and leaves the controls inside reachable.
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={!editable}
      onPress={() => cartStore.toggleOrderSelection(order)}
      style={style}
    >
      <CartItemCore
        order={order}
        editable={editable}
        footer={editable ? <CartItemAddonSection order={order} /> : undefined}
        {...slots}
      />
    </Pressable>
  );
});
