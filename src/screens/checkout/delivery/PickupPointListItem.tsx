import { View } from 'react-native';
import type { City } from '@/stores/delivery/City';
import type { PickupPoint } from '@/stores/delivery/PickupPoint';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyBold, BodyNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

export type Place = PickupPoint | City;

interface PickupPointListItemProps<Item extends Place> {
  item: Item;
  /** Without a line above. */
  isFirst: boolean;
  onPress: (item: Item) => void;
}

export function PickupPointListItem<Item extends Place>({ item, isFirst, onPress }: PickupPointListItemProps<Item>) {
  const { gray } = useTheme().color;
  const { title, isChosen } = item;
  const details = 'regionName' in item ? item.regionName : item.description;
  const Title = isChosen ? BodyBold : BodyNormal;
  return (
    <Touchable
      accessibilityLabel={[title, details].filter(Boolean).join(', ')}
      role="radio"
      aria-checked={isChosen}
      onPress={() => onPress(item)}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 16,
        paddingVertical: 12,
        borderTopWidth: isFirst ? 0 : 1,
        borderTopColor: gray[200],
      }}
    >
      <View style={{ flex: 1, gap: 4 }}>
        <Title>{title}</Title>
        {details ? <CaptionNormal style={{ color: gray[400] }}>{details}</CaptionNormal> : null}
      </View>
      {isChosen ? <GrayIcon source="icon_check" size={16} /> : null}
    </Touchable>
  );
}
