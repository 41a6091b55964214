import type { Href } from 'expo-router';
import { memo } from 'react';
import { View } from 'react-native';
import { Icon } from '@/ui/components/pictures/Icon';
import { MenuLarge, NoteNormal } from '@/ui/components/text/Typography';
import type { ImageName } from '@/ui/icons/pictures';
import { TouchableLink } from '@/ui/navigation/TouchableLink';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface DrawerContentItemProps {
  routeName: string;
  label: string;
  icon?: ImageName;
  badge?: string;
  onPress?: () => void;
}

/** The drawer renders at each of its moves; its entries need not. */
export const DrawerContentItem = memo(function DrawerContentItem({
  routeName,
  label,
  icon,
  badge,
  onPress,
}: DrawerContentItemProps) {
  const { color, radius, spacing } = useTheme();
  return (
    <TouchableLink
      href={`/${routeName}` as Href}
      onPress={onPress}
      testID="DrawerContentItem"
      accessibilityLabel={badge ? `${label}, ${badge}` : label}
      style={{ paddingHorizontal: 24 }}
    >
      {badge ? (
        <View
          style={{
            alignSelf: 'flex-start',
            marginTop: -16,
            padding: spacing[4],
            borderRadius: radius[3],
            backgroundColor: color.badge.new,
          }}
        >
          <NoteNormal>{badge}</NoteNormal>
        </View>
      ) : null}
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' }}>
        {icon ? (
          <View style={{ marginRight: 8 }}>
            <Icon name={icon} size={20} />
          </View>
        ) : null}
        <MenuLarge>{label}</MenuLarge>
      </View>
    </TouchableLink>
  );
});
