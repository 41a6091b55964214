import { useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { LocalProjectMeta } from '@/services/storage/records';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { LongList } from '@/ui/components/displays/LongList';
import type { DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { useMissingUser } from '../profile/useMissingUser';
import { askToRemove } from './askToRemove';
import { ProjectActionsBottomSheet } from './ProjectActionsBottomSheet';
import { ProjectItem } from './ProjectItem';

export const MyProjectsScreen = observer(function MyProjectsScreen() {
  const { editorStore, myProjectsStore } = useStores();
  const router = useRouter();
  const sheet = useRef<DataBottomSheetHandle<LocalProjectMeta>>(null);
  // With it come the projects that were made before signing in.
  useMissingUser();
  const renderProject = useCallback(
    (meta: LocalProjectMeta) => (
      <ProjectItem projectMeta={meta} allowSwipeToRemove onPress={() => sheet.current?.presentWithData(meta)} />
    ),
    [],
  );
  return (
    <LoadingStateSwitcher
      loadingState={LoadingStateUtil.getCombinedErrorState([editorStore.openLocalProjectLoadingState])}
      tryAgainCallback={() => editorStore.setOpenLocalProjectLoadingState(LoadingState.DONE)}
    >
      <View style={{ flex: 1 }}>
        <LongList
          data={myProjectsStore.localProjectsMeta}
          keyExtractor={getId}
          gap={12}
          contentContainerStyle={{ padding: 16 }}
          renderItem={renderProject}
        />
        <BottomBar>
          <Button
            type="outline"
            role="link"
            title={t('projectManagement:creatNewProjectButton.title')}
            style={{ flex: 1 }}
            onPress={() => router.navigate('/')}
          />
        </BottomBar>
      </View>
      <ProjectActionsBottomSheet
        ref={sheet}
        secondaryButtonTitle={t('projectManagement:projectActionsBottomSheetRemoveButton.title')}
        secondaryButtonOnPress={({ projectId }) => {
          sheet.current?.dismiss();
          askToRemove(projectId);
        }}
      />
    </LoadingStateSwitcher>
  );
});

const getId = ({ projectId }: LocalProjectMeta) => projectId;
