/*
 * Draws one project's card on the upload screen: thumbnail, name, count of sent photos and either
 * a progress bar or a button to try again. The project's status drives the whole look. It picks a
 * set of colours, which the animated styles fade to, and decides on the tint over the thumbnail,
 * the check mark and the button. As an observer the card follows its own upload, so progress in
 * one project need not redraw the list.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/t';
import { ForegroundUploadStatus } from '@/stores/upload/ForegroundUploadStatus';
import type { ProjectUpload } from '@/stores/upload/ProjectUpload';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { Check } from '@/ui/components/controls/Check';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ProgressBar } from './ProgressBar';

const { DONE, ERROR } = ForegroundUploadStatus;
/**
 * The outer size of the frame, border included. The border takes 1.5 on each side, so the picture
 * inside is drawn at 112 - 3 = 109 and fits without being cut.
 */
const thumbnailSize = 112;
const timing = { duration: 100 };

/**
 * Every status other than DONE and ERROR falls to the neutral colours, so a new one would look
 * like an upload still under way until it gets a case here.
 */
function getStatusColors(status: ForegroundUploadStatus, { color }: AppTheme) {
  const { check, error, gray } = color;
  switch (status) {
    case DONE:
      return { backgroundColor: check[100], borderColor: check[400], textColor: gray[500] };
    case ERROR:
      return { backgroundColor: error[100], borderColor: error[300], textColor: error[300] };
    default:
      return { backgroundColor: 'white', borderColor: gray[200], textColor: gray[500] };
  }
}

/** A project of the cart and how far its photos have come. */
export const ProjectUploadItem = observer(function ProjectUploadItem({
  projectUpload,
}: {
  projectUpload: ProjectUpload;
}) {
  const { uploadStore } = useStores();
  const theme = useTheme();
  const { color, radius, text } = theme;
  const { name, thumbnail, status, numberOfPhotos, uploadedPhotos, progress } = projectUpload;
  const { backgroundColor, borderColor, textColor } = getStatusColors(status, theme);
  // Plain colour strings are worked out during render and captured by the animated styles, which
  // then fade from the old colour to the new one. The card and the thumbnail's frame share the
  // border colour and the timing, so they change together.
  const card = useAnimatedStyle(() => ({
    backgroundColor: withTiming(backgroundColor, timing),
    borderColor: withTiming(borderColor, timing),
  }));
  const frame = useAnimatedStyle(() => ({ borderColor: withTiming(borderColor, timing) }));
  // Shared by the name and the count, which both turn red on ERROR. They have to be Animated.Text
  // for the style to take effect.
  const tint = useAnimatedStyle(() => ({ color: withTiming(textColor, timing) }));
  const counts = { current: uploadedPhotos, count: numberOfPhotos };
  // With 3 of 10 photos sent, the text gets current 3 and count 10. With a count of 0 it stays
  // empty, and the progress bar takes the project's name as its label instead.
  const sentPhotos = counts.count ? t('upload:sentPhotos.text', counts) : '';

  // DONE and ERROR both lay a tint over the thumbnail, but only DONE adds the check mark. ERROR
  // swaps the progress bar for the button, which resumes the store's upload without naming this
  // project. A finished project keeps its bar.
  return (
    <Animated.View
      testID="ProjectUploadItem"
      style={[{ flexDirection: 'row', gap: 16, padding: 12, borderWidth: 1, borderRadius: radius[2] }, card]}
    >
      <Animated.View
        style={[
          {
            width: thumbnailSize,
            height: thumbnailSize,
            borderWidth: 1.5,
            borderRadius: radius[2],
            overflow: 'hidden',
          },
          frame,
        ]}
      >
        <ProjectThumbnail source={thumbnail} size={thumbnailSize - 3} style={{ borderWidth: 0, borderRadius: 0 }} />
        {status === DONE || status === ERROR ? (
          <View
            style={{
              position: 'absolute',
              inset: 0,
              opacity: 0.7,
              backgroundColor: status === DONE ? color.check[400] : color.error[300],
            }}
          />
        ) : null}
        {status === DONE ? (
          <View style={{ position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' }}>
            <Check selected style={{ width: 32, height: 32, borderColor: 'white' }} />
          </View>
        ) : null}
      </Animated.View>
      <View style={{ flex: 1, justifyContent: 'center', gap: 8 }}>
        <Animated.Text numberOfLines={2} style={[text.bodyBold, tint]}>
          {name}
        </Animated.Text>
        <Animated.Text style={[text.captionNormal, tint]}>{sentPhotos}</Animated.Text>
        {status === ERROR ? (
          <Button
            type="outline"
            size="small"
            title={t('upload:tryAgainButton.title')}
            textStyle={{ color: color.error[300] }}
            style={{ alignSelf: 'flex-start', width: 'auto', borderColor: color.error[300] }}
            onPress={() => void uploadStore.resumeUpload()}
          />
        ) : (
          <ProgressBar
            progress={progress}
            trackColor={color.check[200]}
            fillColor={color.check[400]}
            accessibilityLabel={sentPhotos || name}
          />
        )}
      </View>
    </Animated.View>
  );
});
