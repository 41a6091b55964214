import { type LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { useStores } from '@/stores/useStores';

/** Of all that stops the work on the pages: they are laid out anew or sent off. Its reader has to be an observer. */
export function usePresentationLoadingState(): LoadingState {
  const { editorStore, submitOrderStore } = useStores();
  return LoadingStateUtil.getCombinedState([
    editorStore.attributes.reloadPresentationLoadingState,
    submitOrderStore.submitOrderLoadingState,
  ]);
}
