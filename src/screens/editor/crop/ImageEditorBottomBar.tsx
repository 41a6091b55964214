/*
 * Shows the actions for the photo being cropped. Reset and rotate go straight to the image editor,
 * while changing and removing are logged first. The slot is looked up afresh from the selected
 * index at each such press, both for the log and for the removal.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { ImageEditorUtil } from '@/editor/util/ImageEditorUtil';
import { ProductType } from '@/engine/constants/ProductType';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { CaptionBold } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function ImageEditorBottomBar() {
  const { editorStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  const changePhoto = () => {
    logPress(editorStore, 'Image Editor image swap');
    router.navigate('/editor/presentation/single-photo-selection');
  };
  // Goes back by itself only if nothing was removed. Otherwise the slot has lost its source or is
  // gone, the screen notices that and goes back, and a second call here would leave one page too
  // many.
  const remove = () => {
    // The log comes first because the slot is looked up by its index: once a slide is deleted,
    // that index may stand for another slot or for none.
    logPress(editorStore, 'Image Editor image delete');
    // The screen closes when its photo is gone.
    if (!removePhoto(editorStore)) router.back();
  };
  return (
    <View
      style={{
        position: 'absolute',
        left: 0,
        right: 0,
        bottom: 0,
        height: ImageEditorUtil.IMAGE_EDITOR_BOTTOM_BAR_HEIGHT + bottom,
        flexDirection: 'row',
        alignItems: 'flex-start',
        justifyContent: 'space-around',
        paddingTop: 16,
        backgroundColor: 'rgba(0, 0, 0, 0.5)',
      }}
    >
      <BarButton
        title={t('imageEditor:resetButton.title')}
        icon="icon_reset"
        onPress={() => editorStore.imageEditor.resetChanges()}
      />
      <BarButton
        title={t('imageEditor:rotateButton.title')}
        icon="icon_image_rotate"
        onPress={() => editorStore.imageEditor.rotateImage()}
      />
      <BarButton title={t('imageEditor:changePhotoButton.title')} icon="icon_photo_gallery" onPress={changePhoto} />
      <BarButton title={t('imageEditor:removeButton.title')} icon="icon_trash" onPress={remove} />
    </View>
  );
}

function BarButton({ title, icon, onPress }: { title: string; icon: ImageName; onPress: () => void }) {
  const { white } = useTheme().color;
  return (
    <Touchable accessibilityLabel={title} onPress={onPress} style={{ alignItems: 'center', gap: 8 }}>
      <CustomImage source={icon} tintColor={white} style={{ width: 24, height: 24 }} />
      <CaptionBold allowFontScaling={false} style={{ color: white }}>
        {title}
      </CaptionBold>
    </Touchable>
  );
}

type EditorStore = RootStore['editorStore'];

/**
 * No selection turns into index -1, which no array has, so the result is undefined rather than an
 * error.
 */
const findSlot = ({ presentation, projectPhotos }: EditorStore) =>
  presentation?.imageSlots[projectPhotos.selectedImageSlotIndex ?? -1];

function logPress(editorStore: EditorStore, name: string): void {
  // The slot may be missing; the event is then sent with both of its fields undefined.
  const slot = findSlot(editorStore);
  editorStore.services.analytics.logEvent(
    AnalyticsEventType.EVENT,
    [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR, AnalyticsEventTag.IMAGE_EDITOR],
    name,
    { imageSlotId: slot?.id, imageSlotPagePosition: slot?.page },
  );
}

/** A print without any photo is no print: it goes with its last one, unless there would be too few left. Then it stays. */
function removePhoto(editorStore: EditorStore): boolean {
  const { presentation, imageEditor } = editorStore;
  const slide = presentation?.getSlideByComponentId(findSlot(editorStore)?.id ?? '');
  // Only a print with exactly one photo is deleted whole. One with two photos just has the
  // selected slot emptied, and so has a slide of any other product. A refused deletion gives
  // false, which tells the caller that the photo is still there.
  if (slide?.customerPhotoCount === 1 && editorStore.isProductType(ProductType.PRINTS)) {
    return presentation!.deleteSlideById(slide.id);
  }
  imageEditor.removePhoto();
  return true;
}
