import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { isAdvertAwaited } from '@/screens/shell/redirectSystemPath';
import { AppUpdateState } from '@/stores/appVersion/AppUpdateState';
import type { Banner } from '@/stores/offer/Banner';
import type { Category } from '@/stores/offer/Category';
import { OfferReference, OfferTarget } from '@/stores/offer/OfferReference';
import { useStores } from '@/stores/useStores';
import type { TryAgainReason } from '@/ui/components/displays/DefaultInfoDisplay';
import { HomeScreenProgress } from '@/ui/components/displays/HomeScreenProgress';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { deferredParts } from '../../deferred';
import { openOfferReference } from '../openOfferReference';
import { Grid } from './Grid';
import { StillPromoSlides } from './StillPromoSlides';

const { LOADING, DONE } = LoadingState;

/** The opening of a proposition has a progress view of its own, which covers the whole stack. */
function getHomeState(offerState: LoadingState, propositionState: LoadingState): LoadingState {
  if (propositionState === LOADING) return DONE;
  if (offerState === LOADING) return LOADING;
  return LoadingStateUtil.getCombinedErrorState([offerState, propositionState]);
}

/**
 * After a first start the question for photos comes up over it, and comes sooner when nothing is drawn below yet. While it
 * waits for an advert's page, the shop must not.
 */
export const HomeScreen = observer(function HomeScreen() {
  const { appVersionStore, photoStore } = useStores();
  const [isQuestionLate] = useState(isAdvertAwaited);
  const isQuestionNext =
    !isQuestionLate && appVersionStore.appUpdateState === AppUpdateState.CURRENT && photoStore.permissions.isAboutToAsk;
  return isQuestionNext ? null : <Shop />;
});

const Shop = observer(function Shop() {
  const { offerStore, editorStore, services } = useStores();
  const { bottom } = useSafeAreaInsets();
  const PromoSlides = deferredParts.parts?.PromoSlidesCarousel ?? StillPromoSlides;
  const AutoCreation = deferredParts.parts?.AutoCreationHomeScreenSection;
  const [isRefreshing, setIsRefreshing] = useState(false);

  useEffect(() => {
    void offerStore.fetchOffer();
  }, [offerStore]);
  useFocusEffect(useCallback(() => services.analytics.openHome(), [services]));

  const refresh = async () => {
    setIsRefreshing(true);
    await offerStore.fetchOffer();
    setIsRefreshing(false);
  };

  const tryAgain = async (reason: TryAgainReason) => {
    if (reason !== 'noInternet') editorStore.setAutoCreationPropositionLoadingState(DONE);
    // An error over a shop that is there can just be put away.
    if (reason === 'noInternet' || !offerStore.offer) await offerStore.fetchOffer();
    else offerStore.setLoadingState(DONE);
  };

  const openBanner = ({ offerReference }: Banner) => {
    if (offerStore.isOfferReferenceValid(offerReference)) openOfferReference(offerStore.offer, offerReference);
  };

  const openCategory = ({ id, products }: Category) => {
    const category = new OfferReference({ id, offerTarget: OfferTarget.Category });
    if (!offerStore.isOfferReferenceValid(category)) return;
    const [product, ...others] = products;
    const isOnlyOne = product && !others.length;
    openOfferReference(
      offerStore.offer,
      isOnlyOne ? new OfferReference({ id: product.id, offerTarget: OfferTarget.Product }) : category,
    );
  };

  return (
    <LoadingStateSwitcher
      loadingState={getHomeState(offerStore.loadingState, editorStore.openAutoCreationPropositionLoadingState)}
      shouldRenderChildren
      renderProgress={() => <HomeScreenProgress />}
      tryAgainCallback={(reason) => void tryAgain(reason)}
    >
      <ScrollView
        refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      >
        <PromoSlides onItemPress={openBanner} />
        {AutoCreation ? <AutoCreation /> : null}
        <Grid onSelect={openCategory} />
      </ScrollView>
    </LoadingStateSwitcher>
  );
});
