import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { DeliveryProvider } from '@/stores/delivery/DeliveryProvider';
import { useStores } from '@/stores/useStores';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold, BodySmallNormal, H3 } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { DeliveryProviderItemBadge } from './DeliveryProviderItemBadge';

interface DeliveryProviderItemProps {
  provider: DeliveryProvider;
  /** In the list. */
  index: number;
}

export const DeliveryProviderItem = observer(function DeliveryProviderItem({ provider }: DeliveryProviderItemProps) {
  const { deliveryStore } = useStores();
  const { radius } = useTheme();
  const { name, image, price, deliveryDescription, isSelected, labelName, labelColor } = provider;
  const look = useAnimatedSelectionStyle(isSelected);
  return (
    <Touchable
      accessibilityLabel={[name, deliveryDescription, price?.formattedPrice].filter(Boolean).join(', ')}
      role="radio"
      aria-checked={isSelected}
      // Screen readers of phones read the texts one by one.
      accessible={false}
      pressedOpacity={0.9}
      onPress={() => deliveryStore.selectProvider(provider)}
    >
      <Animated.View
        style={[
          { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderWidth: 1, borderRadius: radius[2] },
          look,
        ]}
      >
        <View>
          <DeliveryProviderItemBadge labelName={labelName} labelColor={labelColor} />
          <CustomImage source={{ uri: image?.src }} contentFit="contain" style={{ width: 72, height: 72 }} />
        </View>
        {/* Large text takes the price below the name. */}
        <View
          style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 }}
        >
          <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: '60%', gap: 4 }}>
            <BodyBold numberOfLines={2}>{name}</BodyBold>
            <BodySmallNormal>{deliveryDescription}</BodySmallNormal>
          </View>
          {price ? <H3>{price.formattedPrice}</H3> : null}
        </View>
      </Animated.View>
    </Touchable>
  );
});
