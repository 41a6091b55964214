import { useLocalSearchParams, useRouter } from 'expo-router';
import { useHeaderHeight } from 'expo-router/react-navigation';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadingState } from '@/common/LoadingState';
import type { Campaign } from '@/stores/offer/Campaign';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodyNormal, H3 } from '@/ui/components/text/Typography';
import { Stack } from '@/ui/navigation/Stack';
import { OfferImage } from '../OfferImage';
import { OfferProductListItem } from '../OfferProductListItem';
import { toId } from '../routeId';
import { useLoadingStates } from '../useLoadingStates';

export const CampaignScreen = observer(function CampaignScreen() {
  const { offer, loadingState } = useStores().offerStore;
  const router = useRouter();
  const campaign = offer?.getCampaignById(toId(useLocalSearchParams().id));
  const { fullScreenLoadingState, errorDescription } = useLoadingStates(campaign, 'campaign');
  const isMissing = !campaign && (loadingState === LoadingState.DONE || loadingState === LoadingState.ERROR);

  return (
    <>
      <Stack.Screen options={{ headerShown: !isMissing }} />
      <LoadingStateSwitcher
        loadingState={fullScreenLoadingState}
        {...errorDescription}
        tryAgainCallback={() => router.back()}
      >
        {campaign ? <CampaignContent campaign={campaign} /> : null}
      </LoadingStateSwitcher>
    </>
  );
});

function CampaignContent({ campaign: { image, header, description, campaignProduct } }: { campaign: Campaign }) {
  const { bottom } = useSafeAreaInsets();
  // Only a picture reaches below the header.
  const paddingTop = useHeaderHeight();
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={{ gap: 16, paddingTop: image ? 0 : paddingTop, paddingBottom: Math.max(bottom, 24) }}
    >
      {image ? <OfferImage image={image} style={{ width: '100%', aspectRatio: 1.46484375 }} /> : null}
      <View style={{ paddingHorizontal: 16, gap: 16 }}>
        <View style={{ gap: 12 }}>
          <H3 role="heading">{header}</H3>
          <BodyNormal>{description}</BodyNormal>
        </View>
        {campaignProduct.map((product, index) => (
          <OfferProductListItem key={index} isCampaignProduct campaign={product} index={index} />
        ))}
      </View>
    </ScrollView>
  );
}
