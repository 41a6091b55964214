import { format } from 'date-fns/format';
import { observer } from 'mobx-react-lite';
import type { RefObject } from 'react';
import { View } from 'react-native';
import { EditorType } from '@/common/EditorType';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { waitWithPatience } from '@/common/waitWithPatience';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import type { LocalProjectMeta } from '@/services/storage/records';
import { getThumbnailUri } from '@/services/storage/thumbnailUri';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface ProjectActionsBottomSheetProps {
  secondaryButtonTitle: string;
  secondaryButtonOnPress: (meta: LocalProjectMeta) => void;
  ref: RefObject<DataBottomSheetHandle<LocalProjectMeta> | null>;
}

export const ProjectActionsBottomSheet = ({ ref, ...props }: ProjectActionsBottomSheetProps) => (
  <DataBottomSheet<LocalProjectMeta>
    ref={ref}
    title={({ name = '' }) => name}
    disableBottomInsets
    renderContent={(meta) => <ProjectActions meta={meta} dismiss={() => ref.current?.dismiss()} {...props} />}
  />
);

interface ProjectActionsProps extends Omit<ProjectActionsBottomSheetProps, 'ref'> {
  meta: LocalProjectMeta;
  dismiss: () => void;
}

const ProjectActions = observer(function ProjectActions({
  meta,
  dismiss,
  secondaryButtonTitle,
  secondaryButtonOnPress,
}: ProjectActionsProps) {
  const { editorStore, offerStore } = useStores();
  const { color, radius } = useTheme();
  const { projectId, lastModified } = meta;

  const edit = async () => {
    dismiss();
    editorStore.setOpenLocalProjectLoadingState(LoadingState.LOADING);
    // It tells who sells the product, and only the home screen fetches it by itself. An old one will do.
    await (offerStore.offer ? waitWithPatience(offerStore.renewOffer()) : offerStore.fetchOffer());
    if (await editorStore.openLocalProject(projectId, EditorType.YOL)) router.navigate('/editor/presentation');
  };

  return (
    <>
      <View style={{ alignItems: 'center', gap: 16, padding: 16, paddingBottom: 32 }}>
        <CaptionNormal
          style={{
            paddingHorizontal: 8,
            paddingVertical: 4,
            borderRadius: radius[1],
            backgroundColor: color.gray[100],
          }}
        >
          {`${t('projectManagement:lastEdited.text')} ${format(lastModified, 'yyyy-MM-dd')}`}
        </CaptionNormal>
        <ProjectThumbnail source={getThumbnailUri(projectId)} size={200} isRewritten />
      </View>
      <BottomBar>
        <Button
          type="outline"
          title={secondaryButtonTitle}
          numberOfLines={2}
          style={{ flex: 1 }}
          onPress={() => secondaryButtonOnPress(meta)}
        />
        <Button
          title={t('projectManagement:projectActionsBottomSheetEditButton.title')}
          loadingState={LoadingStateUtil.getCombinedLoadingState([editorStore.openLocalProjectLoadingState])}
          style={{ flex: 1.5 }}
          onPress={() => void edit()}
        />
      </BottomBar>
    </>
  );
});
