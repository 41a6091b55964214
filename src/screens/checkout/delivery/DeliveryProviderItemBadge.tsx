import { View } from 'react-native';
import type { DeliveryProvider } from '@/stores/delivery/DeliveryProvider';
import { CaptionBold } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Hangs from the upper edge of the card. */
export function DeliveryProviderItemBadge({
  labelName,
  labelColor,
}: Pick<DeliveryProvider, 'labelName' | 'labelColor'>) {
  const { color, radius } = useTheme();
  if (!labelName) return null;
  return (
    <View
      style={{
        alignSelf: 'flex-end',
        marginTop: -12,
        marginBottom: 4,
        paddingHorizontal: 8,
        paddingVertical: 2,
        borderBottomLeftRadius: radius[1],
        borderBottomRightRadius: radius[1],
        backgroundColor: labelColor || color.gray[500],
      }}
    >
      <CaptionBold style={{ lineHeight: 16, color: color.white }}>{labelName}</CaptionBold>
    </View>
  );
}
