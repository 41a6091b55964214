/*
 * Shows the delivery text with the date held in the cart store, next to an info icon that explains
 * it in a toast. The caller's style comes last in the array, so it can override the box's own.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { useStores } from '@/stores/useStores';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const CartDeliverySection = observer(function CartDeliverySection({ style }: { style?: StyleProp<ViewStyle> }) {
  // A missing delivery date becomes an empty string in the translation, so the sentence still
  // appears, just without a date.
  const { cartStore } = useStores();
  // The icon is 20 wide; with a hit slop of 12 on each side it takes touches over 44.
  const { color, radius } = useTheme();
  return (
    <View
      style={[
        { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
        { borderRadius: radius[2], backgroundColor: color.gray[100] },
        style,
      ]}
    >
      <BodySmallNormal style={{ flex: 1 }}>
        {t('cart:deliverySection.title', { date: cartStore.deliveryData ?? '' })}
      </BodySmallNormal>
      <Touchable
        accessibilityLabel="delivery-info-icon"
        hitSlop={12}
        onPress={() => toast.show({ type: 'info', text1: t('cart:deliverySection.text') })}
      >
        <Icon name="icon_info" size={20} color={color.gray[300]} />
      </Touchable>
    </View>
  );
});
