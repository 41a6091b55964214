import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';

const { LOADING, DONE, ERROR, NO_CONNECTION } = LoadingState;

/**
 * What a screen that shows one item of the offer and may open the editor has to show. `item` is what the screen has
 * found in the offer. Callers are observers.
 */
export function useLoadingStates(item: unknown, kind: 'product' | 'campaign' = 'product') {
  const { offerStore, editorStore } = useStores();
  const router = useRouter();
  const { loadingState: offerState } = offerStore;
  const errorState = LoadingStateUtil.getCombinedErrorState([
    offerState,
    editorStore.fetchConfigurationOptionsLoadingState,
    editorStore.createNewProjectLoadingState,
  ]);
  const endFailure = useCallback(() => {
    editorStore.setFetchConfigurationOptionsLoadingState(DONE);
    editorStore.setCreateNewProjectLoadingState(DONE);
  }, [editorStore]);
  // A failed opening says nothing about the next product.
  useFocusEffect(endFailure);

  const isMissing = offerState === DONE && !item;

  let fullScreenLoadingState = errorState;
  if (isMissing) fullScreenLoadingState = ERROR;
  else if (offerState === LOADING || editorStore.openNewProjectLoadingState === LOADING) {
    fullScreenLoadingState = LOADING;
  }

  const notFound = {
    errorTitle: t(`productCard:${kind}NotFound.title`),
    errorMessage: t(`productCard:${kind}NotFound.message`),
    tryAgainCallback: () => router.back(),
  };
  const failure = {
    errorTitle: t('common:defaultErrorTitle.text'),
    errorMessage: t('common:defaultErrorMessage.text'),
    tryAgainCallback: () => {
      endFailure();
      if (offerState === NO_CONNECTION) void offerStore.fetchOffer();
    },
  };
  const isNotFound = isMissing || (errorState === ERROR && offerState === ERROR);
  return { fullScreenLoadingState, errorDescription: isNotFound ? notFound : failure };
}
