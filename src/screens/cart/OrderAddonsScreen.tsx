/*
 * Lists the addons of one order in sections and toggles them in the cart as they are tapped. The
 * route gives the order's id and whether to leave out what is already selected. The ids to show
 * are fixed when the screen opens, while the options behind them are read from the order again in
 * each render, so a tick shows without the list getting shorter. The bottom button just returns to
 * the cart, as there is nothing left to save.
 */
import { Redirect, useLocalSearchParams, useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { SectionList, View } from 'react-native';
import { t } from '@/i18n/t';
import type { OrderAddonCheckboxOption } from '@/stores/cart/OrderAddonCheckboxOption';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { Check } from '@/ui/components/controls/Check';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold, CaptionNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { AddonPrice } from './AddonPrice';

/** What can be ordered with a project. Each tick counts at once. */
export const OrderAddonsScreen = observer(function OrderAddonsScreen() {
  const { cartStore } = useStores();
  const { white } = useTheme().color;
  // Route params arrive as text, hence the number parsing and the comparison with 'true' below. A
  // value such as '1' counts as not set.
  const { orderId, showOnlyNotSelected } = useLocalSearchParams<{ orderId: string; showOnlyNotSelected?: string }>();
  // A missing id becomes an empty string and then NaN, so it does not throw here. If no order is
  // found for it, the redirect below takes over.
  const order = cartStore.getOrderById(Number.parseInt(orderId ?? '', 10));
  // Kept from the opening: what gets ticked stays in sight.
  const [ids] = useState(() => order?.getAddonsIds(showOnlyNotSelected === 'true') ?? []);
  // Has to follow the hooks above. It also covers an order that leaves the cart while the screen
  // is open.
  if (!order) return <Redirect href="/cart" />;
  return (
    <View style={{ flex: 1 }}>
      <SectionList
        sections={order.getAddonsMappedToSectionListByIds(ids)}
        keyExtractor={({ key }) => key}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={{ padding: 16 }}
        ItemSeparatorComponent={Gap}
        renderSectionHeader={({ section }) => (
          <BodyBold role="heading" style={{ paddingVertical: 12, backgroundColor: white }}>
            {section.title}
          </BodyBold>
        )}
        renderItem={({ item }) => (
          <OrderAddonItem addon={item} onPress={() => void cartStore.toggleAddonSelection(order, item)} />
        )}
      />
      <OrderAddonsBottomBar />
    </View>
  );
});

/**
 * Defined outside the screen so that it stays the same component between renders. Written inline,
 * it would be a new type each time and the separators would be remounted.
 */
const Gap = () => <View style={{ height: 12 }} />;

interface OrderAddonItemProps {
  addon: OrderAddonCheckboxOption;
  /**
   * The row does not toggle anything itself: the screen binds the order and the addon, and the new
   * checked state comes back through the store.
   */
  onPress: () => void;
}

/**
 * An observer, and it reads checked from the addon itself, so a toggle redraws the row concerned.
 */
const OrderAddonItem = observer(function OrderAddonItem({ addon, onPress }: OrderAddonItemProps) {
  const { color, radius } = useTheme();
  // The price is spoken only when its value is not zero. A free addon is announced by its name
  // alone, because the empty string is filtered out before joining and leaves no trailing comma.
  const { checked, name, description, image, price, oldPrice } = addon;
  return (
    <Touchable
      accessibilityLabel={[name, price.value ? price.formattedPrice : ''].filter(Boolean).join(', ')}
      role="checkbox"
      aria-checked={checked}
      pressedOpacity={0.8}
      onPress={onPress}
      style={{
        gap: 12,
        padding: 12,
        borderWidth: 1.5,
        borderRadius: radius[2],
        borderColor: checked ? color.check[400] : color.gray[200],
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Check selected={checked} />
        <BodyBold style={{ flex: 1 }}>{name}</BodyBold>
      </View>
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <CustomImage
          source={{ uri: image?.src }}
          style={{ width: 112, height: 150, borderWidth: 1, borderColor: color.gray[200], borderRadius: radius[1] }}
        />
        <View style={{ flex: 1, justifyContent: 'space-between', gap: 8 }}>
          <CaptionNormal>{description}</CaptionNormal>
          <View style={{ flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'baseline', gap: 8 }}>
            <AddonPrice price={price} oldPrice={oldPrice} withCurrency />
          </View>
        </View>
      </View>
    </Touchable>
  );
});

/**
 * Returns to the cart already in the stack. The ticks were passed to toggleAddonSelection at the
 * moment of tapping, so leaving by another way loses nothing that this button would have kept.
 */
function OrderAddonsBottomBar() {
  const router = useRouter();
  return (
    <BottomBar>
      <Button
        title={t('orderAddons:bottomBarButton.title')}
        style={{ flex: 1 }}
        onPress={() => router.dismissTo('/cart')}
      />
    </BottomBar>
  );
}
