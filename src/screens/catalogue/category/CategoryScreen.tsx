import { useLocalSearchParams, useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodyNormal } from '@/ui/components/text/Typography';
import { Stack } from '@/ui/navigation/Stack';
import { OfferProductListItem } from '../OfferProductListItem';
import { toId } from '../routeId';

const gap = 16;

export const CategoryScreen = observer(function CategoryScreen() {
  const { offer, loadingState } = useStores().offerStore;
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const category = offer?.getCategoryById(toId(useLocalSearchParams().id));

  const missing = loadingState === LoadingState.DONE ? LoadingState.ERROR : loadingState;
  return (
    <>
      <Stack.Screen options={{ title: category?.name ?? '' }} />
      <LoadingStateSwitcher
        loadingState={category ? LoadingState.DONE : missing}
        shouldRenderChildren
        errorTitle={t('category:categoryNotFound.title')}
        errorMessage={t('category:categoryNotFound.message')}
        tryAgainCallback={() => router.back()}
      >
        <FlatList
          data={category?.products ?? []}
          keyExtractor={({ id }) => String(id)}
          initialNumToRender={4}
          windowSize={7}
          contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingBottom: Math.max(bottom, 24) }}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={
            <BodyNormal style={{ marginTop: 24, marginBottom: 4 + gap }}>{category?.description}</BodyNormal>
          }
          renderItem={({ item, index }) => <OfferProductListItem product={item} index={index} />}
        />
      </LoadingStateSwitcher>
    </>
  );
});

const Gap = () => <View style={{ height: gap }} />;
