/*
 * Wraps the screens of auto creation in one loading layer, driven by the state that the cards set
 * through the editor store.
 */
import { observer } from 'mobx-react-lite';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';
import { useHeldSection } from '@/screens/shell/useHeldSection';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';

/** Covered, and not to be left, while a proposed project opens. */
export const AutoCreationStack = observer(function AutoCreationStack() {
  const { editorStore } = useStores();
  // The children stay rendered below the layer, so the list is still there when the opening ends.
  const loadingState = LoadingStateUtil.getCombinedLoadingState([editorStore.openAutoCreationPropositionLoadingState]);
  // Holds the section during LOADING only. After a failure it can be left again, and the screen
  // inside shows the error.
  useHeldSection(loadingState === LoadingState.LOADING);
  return (
    <LoadingStateSwitcher loadingState={loadingState} shouldRenderChildren>
      <SectionStack title={t('autoCreation:header.title')}>
        <Stack.Screen name="auto-creation-info" options={NavigationUtil.confirmationModalScreenOptions} />
      </SectionStack>
    </LoadingStateSwitcher>
  );
});
