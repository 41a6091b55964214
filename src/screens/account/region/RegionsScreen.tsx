/*
 * Lists the regions the store offers in a scrolling column. A press changes nothing here: it opens
 * the confirmation route with the region as its parameter.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { RegionItem } from './RegionItem';

export const RegionsScreen = observer(function RegionsScreen() {
  const { availableRegions } = useStores().regionStore;
  // Added to the 16 of bottom padding so the last row can scroll clear of the system area: an
  // inset of 34 gives 50.
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      bounces={false}
      overScrollMode="never"
      contentContainerStyle={{ padding: 16, paddingBottom: 16 + bottom, gap: 12 }}
    >
      {availableRegions.map((region) => (
        <RegionItem
          key={region}
          region={region}
          onPress={() => router.navigate({ pathname: '/region/confirmation', params: { region } })}
        />
      ))}
    </ScrollView>
  );
});
