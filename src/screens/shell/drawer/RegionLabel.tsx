import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { DrawerContentItem } from './DrawerContentItem';

/** Leads to the choice of the region, where there is one. */
export const RegionLabel = observer(function RegionLabel() {
  const { availableRegions, activeRegion } = useStores().regionStore;
  const { gray } = useTheme().color;
  if (availableRegions.length < 2) return null;
  return (
    <View style={{ gap: 20 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 24 }}>
        <CaptionNormal>{t('drawer:region.title')}</CaptionNormal>
        <View style={{ flex: 1, height: 1.5, backgroundColor: gray[200] }} />
      </View>
      <DrawerContentItem
        routeName="region"
        icon={`icon_region_${activeRegion}`}
        label={t(`region:${activeRegion}FullName.text`)}
      />
    </View>
  );
});
