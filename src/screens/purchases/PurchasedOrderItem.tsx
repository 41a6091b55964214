import { View } from 'react-native';
import type { PurchasedOrder } from '@/stores/purchases/PurchasedOrder';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { PriceText } from '@/ui/components/text/PriceText';
import { Tags } from '@/ui/components/text/Tags';
import { BodyBold } from '@/ui/components/text/Typography';

export function PurchasedOrderItem({ purchasedOrder }: { purchasedOrder: PurchasedOrder }) {
  const { name, thumb, tags, sumPrice } = purchasedOrder;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 }}>
      <ProjectThumbnail source={thumb || undefined} size={64} />
      {/* Large text takes the price below the name. */}
      <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 }}>
        <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: '60%', gap: 6 }}>
          <BodyBold>{name}</BodyBold>
          <Tags tags={tags} />
        </View>
        <PriceText size="small" shouldHidePiece priceOption={{ price: sumPrice }} />
      </View>
    </View>
  );
}
