/*
 * Draws one pressable row for a region, with its icon and translated full name. The region value
 * is spliced into both the translation key and the image name, so a region added to the type needs
 * both resources. As an observer the row follows the active region in the store.
 */
import { observer } from 'mobx-react-lite';
import type { Region } from '@/common/Region';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface RegionItemProps {
  region: Region;
  onPress: () => void;
}

export const RegionItem = observer(function RegionItem({ region, onPress }: RegionItemProps) {
  const { color, radius } = useTheme();
  // The active region's row is disabled, so it can't be chosen again, and its border comes from
  // the check palette instead of gray.
  const isActive = region === useStores().regionStore.activeRegion;
  const name = t(`region:${region}FullName.text`);
  return (
    <Touchable
      accessibilityLabel={name}
      disabled={isActive}
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        padding: 16,
        borderWidth: 1.5,
        borderRadius: radius[2],
        borderColor: isActive ? color.check[300] : color.gray[200],
      }}
    >
      <CustomImage source={`icon_region_${region}`} style={{ width: 30, height: 20 }} />
      <BodyNormal style={{ flex: 1 }}>{name}</BodyNormal>
    </Touchable>
  );
});
