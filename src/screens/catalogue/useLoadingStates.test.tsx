import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { router } from '../../../tests/expo-router';
import { useLoadingStates } from './useLoadingStates';

const { LOADING, DONE, ERROR, NO_CONNECTION } = LoadingState;
const product = {};

function show(item: unknown, offer: LoadingState, opening: LoadingState, configuration: LoadingState) {
  const editorStore = {
    openNewProjectLoadingState: opening,
    fetchConfigurationOptionsLoadingState: configuration,
    createNewProjectLoadingState: DONE as LoadingState,
    setFetchConfigurationOptionsLoadingState: (state: LoadingState) => {
      editorStore.fetchConfigurationOptionsLoadingState = state;
    },
    setCreateNewProjectLoadingState: () => undefined,
  };
  const root = { offerStore: { loadingState: offer }, editorStore } as unknown as RootStore;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={root}>{children}</RootStoreProvider>
  );
  return { editorStore, ...renderHook(() => useLoadingStates(item), { wrapper }).result.current };
}

const notFound = 'Product Not Found';
const generic = 'Error';

test.each([
  ['the offer loads', undefined, LOADING, DONE, DONE, LOADING, generic],
  ['the item is shown', product, DONE, DONE, DONE, DONE, generic],
  ['the item is not in the offer', undefined, DONE, DONE, DONE, ERROR, notFound],
  ['the offer has failed', undefined, ERROR, DONE, DONE, ERROR, notFound],
  ['there is no connection', undefined, NO_CONNECTION, DONE, DONE, NO_CONNECTION, generic],
  ['the editor opens', product, DONE, LOADING, DONE, LOADING, generic],
  ['the editor opens after a failure', product, DONE, LOADING, ERROR, LOADING, generic],
  ['the editor could not open', product, DONE, DONE, ERROR, ERROR, generic],
])('when %s', (_, item, offer, opening, configuration, state, title) => {
  const { fullScreenLoadingState, errorDescription } = show(item, offer, opening, configuration);
  expect([fullScreenLoadingState, errorDescription.errorTitle]).toEqual([state, title]);
});

test('a missing item leads back, and a failed opening ends with another try or at the next product', () => {
  show(undefined, DONE, DONE, DONE).errorDescription.tryAgainCallback();
  expect(router.back).toHaveBeenCalledTimes(1);

  const { editorStore, errorDescription } = show(product, DONE, DONE, ERROR);
  expect(editorStore.fetchConfigurationOptionsLoadingState).toBe(DONE);
  editorStore.fetchConfigurationOptionsLoadingState = ERROR;
  errorDescription.tryAgainCallback();
  expect(editorStore.fetchConfigurationOptionsLoadingState).toBe(DONE);
  expect(router.back).toHaveBeenCalledTimes(1);
});
