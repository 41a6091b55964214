/*
 * Draws the top of the upload screen: a title with the counts, an optional back button, a button
 * to pause or resume, and a progress bar. All of it follows the upload store, whose status picks
 * both the colours and the button. Presses go straight back to the store, and the changed status
 * then redraws the header.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/t';
import { ForegroundUploadStatus } from '@/stores/upload/ForegroundUploadStatus';
import { useStores } from '@/stores/useStores';
import { ImageButton } from '@/ui/components/controls/ImageButton';
import { BodySmallNormal, H1 } from '@/ui/components/text/Typography';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ProgressBar } from './ProgressBar';

const { UPLOADING, DONE, ERROR, PAUSED } = ForegroundUploadStatus;

/**
 * Has one entry for each status taken out above. The header destructures the entry it looks up, so
 * a status without one would make rendering throw.
 */
const getHeaderColors = ({ color: { check, brand, error, warning, gray } }: AppTheme) => ({
  [UPLOADING]: { ground: 'white', track: check[200], fill: check[400] },
  [DONE]: { ground: 'white', track: check[200], fill: brand[200] },
  [ERROR]: { ground: error[200], track: error[100], fill: error[300] },
  [PAUSED]: { ground: warning[300], track: gray[200], fill: gray[500] },
});

/**
 * Without goBack the arrow is left out, but its column keeps its width.
 */
interface UploadHeaderProps {
  /** Absent when no screen lies beneath. */
  goBack?: () => void;
}

/** Shows how far all photos have come together, and holds or continues them. */
export const UploadHeader = observer(function UploadHeader({ goBack }: UploadHeaderProps) {
  const { uploadStore } = useStores();
  // The header grows with the inset only once that exceeds 40: an inset of 24 gives max(120, 104)
  // = 120, one of 59 gives max(120, 139) = 139.
  const { top } = useSafeAreaInsets();
  const theme = useTheme();
  // The progress is text, and parseInt below keeps only its leading whole number, so "66.7" fills
  // the bar to 66. Reading the fields here, inside the observer, is what makes the header follow
  // them.
  const {
    foregroundUploadStatus: status,
    amountOfUploadedPhotos,
    amountOfPhotosToUpload,
    uploadProgress,
  } = uploadStore;
  const { ground, track, fill } = getHeaderColors(theme)[status];
  const title = t('upload:header.title');
  const counts = { current: amountOfUploadedPhotos, count: amountOfPhotosToUpload };
  // With nothing to upload the counts are left out, and the progress bar is then labelled with the
  // title.
  const subtitle = counts.count ? t('upload:subHeader.text', counts) : '';
  // The side columns are both 44 wide, whether or not they hold a button, so the title stays in
  // the middle. Only PAUSED and UPLOADING fill the right one; DONE and ERROR leave it empty.
  return (
    // In browsers the stack's own box stays deaf once another screen has covered it.
    <View style={{ backgroundColor: ground, pointerEvents: 'auto' }}>
      <View
        style={{
          minHeight: Math.max(120, top + 80),
          paddingTop: top,
          paddingHorizontal: 10,
          flexDirection: 'row',
          alignItems: 'center',
        }}
      >
        <View style={{ width: 44 }}>
          {goBack ? (
            <ImageButton
              source="icon_arrow_left"
              accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
              onPress={goBack}
            />
          ) : null}
        </View>
        <View style={{ flex: 1, alignItems: 'center', gap: 4, paddingVertical: 8 }}>
          <H1 role="heading" numberOfLines={1}>
            {title}
          </H1>
          <BodySmallNormal style={{ textAlign: 'center' }}>{subtitle}</BodySmallNormal>
        </View>
        <View style={{ width: 44, alignItems: 'flex-end' }}>
          {status === PAUSED ? (
            <RoundButton
              source="icon_play"
              accessibilityLabel={t('upload:headerResumeButton.accessibilityLabel')}
              onPress={() => void uploadStore.resumeUpload()}
            />
          ) : status === UPLOADING ? (
            <RoundButton
              source="icon_pause"
              accessibilityLabel={t('upload:headerPauseButton.accessibilityLabel')}
              onPress={() => uploadStore.pauseUpload()}
            />
          ) : null}
        </View>
      </View>
      <ProgressBar
        progress={parseInt(uploadProgress, 10)}
        trackColor={track}
        fillColor={fill}
        accessibilityLabel={subtitle || title}
      />
    </View>
  );
});

/**
 * Derived from the props of ImageButton, so the two can't drift apart. Size, tint and style are
 * not offered to callers.
 */
type RoundButtonProps = Pick<Parameters<typeof ImageButton>[0], 'source' | 'accessibilityLabel' | 'onPress'>;

/**
 * The fixed look stands after the spread and therefore wins over the props. A radius of 16 on a 32
 * by 32 box makes a circle. The theme is read through a hook, so this has to be rendered as a
 * component, not called as a function.
 */
const RoundButton = (props: RoundButtonProps) => (
  <ImageButton
    {...props}
    size={30}
    tintColor={useTheme().color.gray[500]}
    style={{ width: 32, height: 32, borderRadius: 16, backgroundColor: 'white' }}
  />
);
