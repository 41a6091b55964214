import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { redirectSystemPath } from '@/screens/shell/redirectSystemPath';
import { AppUpdateState } from '@/stores/appVersion/AppUpdateState';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { HomeScreen } from './HomeScreen';

const stores = {
  appVersionStore: { appUpdateState: AppUpdateState.CURRENT },
  photoStore: { permissions: { isAboutToAsk: true } },
  offerStore: { loadingState: LoadingState.LOADING, fetchOffer: async () => undefined },
  editorStore: { openAutoCreationPropositionLoadingState: LoadingState.DONE },
  services: { analytics: { openHome: () => undefined } },
};

const show = () =>
  renderInApp(
    <RootStoreProvider value={stores as never}>
      <HomeScreen />
    </RootStoreProvider>,
  );

test('nobody looks at an empty screen while the question for photos waits for the page of an advert', async () => {
  show();
  expect(screen.queryByRole('heading')).toBeNull();
  await redirectSystemPath({ path: 'quillmere:///', initial: true });
  show();
  expect(screen.queryByRole('heading')).not.toBeNull();
});
