import { View } from 'react-native';
import type { PurchasedOrder } from '@/stores/purchases/PurchasedOrder';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { PriceText } from '@/ui/components/text/PriceText';
import { BodyBold, CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function PurchasedOrderItem({ purchasedOrder }: { purchasedOrder: PurchasedOrder }) {
  const { color, radius } = useTheme();
  const { name, thumb, tags, sumPrice } = purchasedOrder;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 }}>
      <ProjectThumbnail source={thumb || undefined} size={64} />
      <View style={{ flex: 1, gap: 6 }}>
        <BodyBold>{name}</BodyBold>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
          {tags.map((tag) => (
            <CaptionNormal
              key={tag}
              numberOfLines={1}
              style={{
                paddingHorizontal: 8,
                paddingVertical: 3,
                borderRadius: radius[1],
                backgroundColor: color.gray[100],
              }}
            >
              {tag}
            </CaptionNormal>
          ))}
        </View>
      </View>
      <PriceText size="small" shouldHidePiece priceOption={{ price: sumPrice }} />
    </View>
  );
}
