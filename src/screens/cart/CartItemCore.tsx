/*
 * Lays out the card of an order: an optional header, the thumbnail with tags and price, an
 * optional footer and a badge over the top edge. The order supplies the data, and the slots supply
 * the parts that differ between screens. A conflict in the cart takes precedence over the order's
 * own state, both for the badge and for the border color.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import type { Order } from '@/stores/cart/Order';
import { useStores } from '@/stores/useStores';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { PriceText } from '@/ui/components/text/PriceText';
import { Tags } from '@/ui/components/text/Tags';
import { BodyBold, BodySmallNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** What a card shows besides the order; each screen has its own. */
export interface CartItemSlots {
  /**
   * Slots are mounted without props, so they must already know their order. This one sits in the
   * header, so it needs CheckComponent to appear, and an editable card.
   */
  MenuIcon?: ComponentType;
  /**
   * Also decides the layout. With it, the name moves into a header row beside it and may wrap;
   * without it, the name is one line next to the thumbnail.
   */
  CheckComponent?: ComponentType;
  ExclusionWarningBadge?: ComponentType;
  UploadBadge?: ComponentType;
  ProjectCounter?: ComponentType;
}

interface CartItemCoreProps extends CartItemSlots {
  order: Order;
  editable?: boolean;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The body of an order's card. */
export const CartItemCore = observer(function CartItemCore({
  order,
  editable = true,
  footer,
  style,
  MenuIcon,
  CheckComponent,
  ExclusionWarningBadge,
  UploadBadge,
  ProjectCounter,
}: CartItemCoreProps) {
  const { cartStore } = useStores();
  const { color, radius } = useTheme();
  const { name, thumbnail, tags, selected, isOrderable, isFromWeb } = order;
  // The message belongs to the cart and not to one order, so every editable card that was given
  // this badge shows the conflict at once. A card without the badge keeps its normal border as
  // well.
  const hasConflict = editable && cartStore.cartExclusionsMessage !== '' && ExclusionWarningBadge !== undefined;
  const isUploaded = editable && isOrderable && !isFromWeb;
  // There is room for one badge. An editable, orderable order that isn't from the web shows the
  // warning while a message is set, and its upload badge again once the message is empty.
  const Badge = hasConflict ? ExclusionWarningBadge : isUploaded ? UploadBadge : undefined;
  const borderColor = hasConflict ? color.warning[300] : selected ? color.check[400] : color.gray[200];

  // The badge is 20 high and placed 10 above the top, so about half of it sticks out of the card;
  // whoever places the card has to leave that space free.
  return (
    <View style={[{ borderWidth: 1.5, borderRadius: radius[2], borderColor, backgroundColor: color.white }, style]}>
      {CheckComponent ? (
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            padding: 12,
            paddingBottom: 0,
          }}
        >
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '75%' }}>
            <CheckComponent />
            <BodyBold style={{ flexShrink: 1 }}>{name}</BodyBold>
          </View>
          {MenuIcon && editable ? <MenuIcon /> : null}
        </View>
      ) : null}
      <View style={{ flexDirection: 'row', gap: 12, padding: 12 }}>
        <ProjectThumbnail source={thumbnail} size={112} />
        <View style={{ flex: 1, gap: 8 }}>
          {CheckComponent ? null : <BodyBold numberOfLines={1}>{name}</BodyBold>}
          <Tags tags={tags} />
          {ProjectCounter ? <ProjectCounter /> : null}
          <OrderPrice order={order} />
        </View>
      </View>
      {footer}
      {Badge ? (
        <View style={{ position: 'absolute', top: -10, left: 8, height: 20 }}>
          <Badge />
        </View>
      ) : null}
    </View>
  );
});

/**
 * The loading state and the sums are read here and not in the card, so a change of price redraws
 * this part alone.
 */
const OrderPrice = observer(function OrderPrice({ order }: { order: Order }) {
  const { color } = useTheme();
  const { loadingState, sumPrice, sumDiscountPrice } = order;
  if (loadingState === LoadingState.LOADING) {
    return (
      <ActivityIndicator role="progressbar" color={color.gray[400]} style={{ alignSelf: 'flex-start', height: 24 }} />
    );
  }
  // A discounted sum takes the place of the normal one: with a sum of 100 and a discounted 80, 100
  // is struck through and 80 is the price. Without a discounted sum, 100 stands alone.
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8 }}>
      {sumDiscountPrice ? (
        <BodySmallNormal style={{ color: color.gray[400], textDecorationLine: 'line-through' }}>
          {sumPrice.formattedPrice}
        </BodySmallNormal>
      ) : null}
      <PriceText size="small" shouldHidePiece priceOption={{ price: sumDiscountPrice ?? sumPrice }} />
    </View>
  );
});
