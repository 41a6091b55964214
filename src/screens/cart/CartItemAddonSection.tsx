/*
 * Lists the add-ons selected for an order under a small heading, followed by a link to the screen
 * for choosing more. The entries come in two kinds, told apart with instanceof: an OrderAddon is
 * just displayed, while the other kind can be removed, which goes through the cart store.
 */
import { useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import type { Order } from '@/stores/cart/Order';
import { OrderAddon } from '@/stores/cart/OrderAddon';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodySmallBold, BodySmallNormal } from '@/ui/components/text/Typography';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { AddonPrice } from './AddonPrice';
import { CartRoundIconButton } from './CartRoundIconButton';

/**
 * Taken from the order's own list, so it follows that type; the instanceof checks below narrow it
 * to one kind or the other.
 */
type Addon = Order['selectedAddons'][number];

/** What is ordered with a project, and the way to more of it. */
export const CartItemAddonSection = observer(function CartItemAddonSection({ order }: { order: Order }) {
  const { cartStore } = useStores();
  const { gray, brand } = useTheme().color;
  const router = useRouter();
  const { selectedAddons, isFromWeb, isEveryAddonSelected } = order;
  const remove = (addon: Addon) => {
    // The row draws no bin for an OrderAddon, so this isn't reached from a press; it narrows the
    // type to what the store's toggle is given.
    if (addon instanceof OrderAddon) return;
    // The listed add-on is already selected, so toggling takes it out. The promise isn't awaited,
    // because touches have to pause at once and not when the store has finished.
    void cartStore.toggleAddonSelection(order, addon);
    // The next one moves up under the finger.
    pauseTouch();
  };
  // Separates a row from what is above it. The first add-on has index 0 and gets none, so three
  // add-ons have two lines between them, and the link below adds its own.
  const line = { borderTopWidth: 1.5, borderTopColor: gray[200] } as const;
  return (
    <>
      {selectedAddons.length ? (
        <View style={{ paddingHorizontal: 12, paddingVertical: 6, backgroundColor: gray[100] }}>
          <BodySmallBold>{t('cart:selectedAddons.text')}</BodySmallBold>
        </View>
      ) : null}
      {selectedAddons.map((addon, index) => (
        <View key={index} style={index ? line : undefined}>
          <CartItemAddonSectionItem addon={addon} onTrashPress={() => remove(addon)} />
        </View>
      ))}
      {!isFromWeb && !isEveryAddonSelected ? (
        <Button
          type="link"
          size="small"
          role="link"
          disableHaptic
          hitSlop={10}
          title={t('cart:selectAddonsButton.title')}
          leftIcon={<Icon name="icon_add" size={16} color={brand[200]} />}
          textStyle={{ color: brand[200] }}
          style={[line, { width: '100%', paddingVertical: 12 }]}
          onPress={() => router.navigate(`/cart/addons/${order.id}`)}
        />
      ) : null}
    </>
  );
});

interface CartItemAddonSectionItemProps {
  addon: Addon;
  onTrashPress: () => void;
}

/**
 * An OrderAddon shows its sum if it has one. The other kind shows its price, with any old price,
 * and the bin. A free add-on of that kind is left with its name and the bin, as AddonPrice draws
 * nothing for zero.
 */
function CartItemAddonSectionItem({ addon, onTrashPress }: CartItemAddonSectionItemProps) {
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        minHeight: 48,
        paddingHorizontal: 12,
        paddingVertical: 8,
      }}
    >
      <BodySmallNormal style={{ flex: 1 }}>{addon.name}</BodySmallNormal>
      {addon instanceof OrderAddon ? (
        addon.sumPrice && <AddonPrice price={addon.sumPrice} />
      ) : (
        <>
          <AddonPrice price={addon.price} oldPrice={addon.oldPrice} />
          <CartRoundIconButton
            icon="icon_bin"
            accessibilityLabel={t('cart:removeAddonButton.accessibilityLabel', { addon: addon.name })}
            onPress={onTrashPress}
          />
        </>
      )}
    </View>
  );
}
