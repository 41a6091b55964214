/*
 * Fills the page of auto creation with the list of propositions or with a single card that tells
 * why there is none, depending on the state in the smart store. The wait for a project that opens
 * is shown by the stack around this screen; here an opening that failed takes the place of the
 * list until the user asks to try again.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { router } from '@/platform/router';
import { useTodaysPrices } from '@/screens/propositions/useTodaysPrices';
import { AutoCreationState } from '@/stores/smart/AutoCreationState';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { AutoCreationNothingToShow, AutoCreationProgress, AutoCreationWithoutPermission } from './AutoCreationCard';
import { AutoCreationPropositionsList } from './AutoCreationPropositionsList';

/**
 * Leads to the info screen within this section's own stack, while the home screen uses a route
 * outside it.
 */
const explain = () => router.navigate('/auto-creation/auto-creation-info');

/** All projects that the app has thought out, or why there are none. */
export const AutoCreationScreen = observer(function AutoCreationScreen() {
  const { smartStore, editorStore } = useStores();
  // Called above the switch, as a hook must run in each render whatever the state is.
  useTodaysPrices();
  switch (smartStore.autoCreation.autoCreationState) {
    case AutoCreationState.PERMISSION:
      return (
        <Page>
          <AutoCreationWithoutPermission withBorder onPress={explain} />
        </Page>
      );
    case AutoCreationState.PROGRESS:
      return (
        <Page>
          <AutoCreationProgress withBorder onPress={explain} />
        </Page>
      );
    // Trying again doesn't open the project once more. It just sets the state back to DONE, which
    // clears the failure, and the user then presses a card anew.
    case AutoCreationState.PROJECTS:
      return (
        <LoadingStateSwitcher
          loadingState={LoadingStateUtil.getCombinedErrorState([editorStore.openAutoCreationPropositionLoadingState])}
          shouldRenderChildren
          tryAgainCallback={() => editorStore.setAutoCreationPropositionLoadingState(LoadingState.DONE)}
        >
          <AutoCreationPropositionsList orientation="vertical" withBorder />
        </LoadingStateSwitcher>
      );
    default:
      return (
        <Page>
          <AutoCreationNothingToShow withBorder />
        </Page>
      );
  }
});

/**
 * Gives a lone card room above and below. The vertical list isn't wrapped in it, since it pads its
 * own content and that padding scrolls along.
 */
const Page = ({ children }: { children: ReactNode }) => <View style={{ paddingVertical: 24 }}>{children}</View>;
