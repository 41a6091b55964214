import type { Category } from '@/stores/offer/Category';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { OfferImage } from '../OfferImage';

interface GridViewItemProps {
  category: Category;
  onSelect: (category: Category) => void;
}

export function GridViewItem({ category, onSelect }: GridViewItemProps) {
  const { radius, color } = useTheme();
  const { image, aspectRatio } = category.gridItem;
  return (
    <Touchable
      accessibilityLabel={category.name}
      onPress={() => onSelect(category)}
      style={{
        width: '100%',
        aspectRatio,
        borderRadius: radius[2],
        overflow: 'hidden',
        backgroundColor: color.gray[100],
      }}
    >
      <OfferImage image={image} placeholder="background_image_placeholder" style={{ width: '100%', height: '100%' }} />
    </Touchable>
  );
}
