import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { askToLeave } from '@/editor/store/leaveProject';
import { ProjectSource } from '@/editor/kinds/ProjectSource';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useTask } from '@/screens/account/useTask';
import { keepProject } from '@/screens/editor/shell/keepProject';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';

/** Leads to the next step, and from the last one to the photos of the new project. */
export const BlankStepBottomBar = observer(function BlankStepBottomBar({ nextIndex }: { nextIndex: number }) {
  const stores = useStores();
  const { editorStore } = stores;
  const { createNewProjectLoadingState, productFamily } = editorStore;
  const { execute } = useCancellableFlow();
  const start = useTask();
  useBlockHardwareBack(undefined, createNewProjectLoadingState === LoadingState.LOADING);
  // The header's back button cancels the creation; the step below must not go on waiting for it.
  useEffect(
    () => () => {
      if (editorStore.createNewProjectLoadingState === LoadingState.LOADING) {
        editorStore.setCreateNewProjectLoadingState(LoadingState.DONE);
      }
    },
    [editorStore],
  );

  const createProject = async () => {
    // Whoever came back here from a finished project leaves it now.
    if ((await keepProject(stores)) === false && !(await askToLeave(false))) return;
    const isCreated = await execute(editorStore.createNewProject(EditorType.YOL, false, ProjectSource.STANDARD));
    if (isCreated) router.navigate('/editor/photo-gallery');
  };
  const goOn = () => {
    if (nextIndex < (productFamily?.blankSteps.length ?? 0)) {
      router.push({ pathname: '/editor/blank-step', params: { index: nextIndex } });
    } else {
      start(createProject);
    }
  };
  return (
    <BottomBar>
      <Button
        title={t('blankStep:bottomBarButton.title')}
        loadingState={createNewProjectLoadingState}
        onPress={goOn}
        style={{ flex: 1 }}
      />
    </BottomBar>
  );
});
