import { format } from 'date-fns/format';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import type { LocalProjectMeta } from '@/services/storage/records';
import { getThumbnailUri } from '@/services/storage/thumbnailUri';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { BodyBold, CaptionNormal } from '@/ui/components/text/Typography';
import { SwipeableRow } from '@/ui/components/touch/SwipeableRow';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { askToRemove } from './askToRemove';

interface ProjectItemProps {
  projectMeta: LocalProjectMeta;
  onPress: () => void;
  allowSwipeToRemove: boolean;
}

export function ProjectItem({ projectMeta, onPress, allowSwipeToRemove }: ProjectItemProps) {
  const { color, radius } = useTheme();
  const { projectId, name = '', lastModified } = projectMeta;
  const removal = {
    icon: 'icon_trash',
    accessibilityLabel: t('projectManagement:projectActionsBottomSheetRemoveButton.title'),
    onPress: () => askToRemove(projectId),
  } as const;
  return (
    <SwipeableRow action={allowSwipeToRemove ? removal : undefined} containerStyle={{ borderRadius: radius[2] }}>
      <Touchable
        accessibilityLabel={`${name}, ${t('projectManagement:lastEdited.text')} ${format(lastModified, 'yyyy-MM-dd')}`}
        pressedOpacity={0.9}
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: 16,
          padding: 12,
          borderWidth: 1,
          borderColor: color.gray[200],
          borderRadius: radius[2],
          backgroundColor: color.white,
        }}
      >
        <ProjectThumbnail key={lastModified} source={getThumbnailUri(projectId)} size={72} isRewritten />
        <View style={{ flex: 1, gap: 6 }}>
          <BodyBold numberOfLines={1}>{name}</BodyBold>
          <CaptionNormal
            numberOfLines={2}
            style={{
              alignSelf: 'flex-start',
              paddingHorizontal: 8,
              paddingVertical: 4,
              borderRadius: radius[1],
              backgroundColor: color.gray[100],
            }}
          >
            {`${t('projectManagement:lastEdited.text')} \n${format(lastModified, 'yyyy-MM-dd')}`}
          </CaptionNormal>
        </View>
        <GrayIcon source="icon_arrow_right_long" size={24} />
      </Touchable>
    </SwipeableRow>
  );
}
