/*
 * Shows the title bar over the crop, with a button to leave and one to apply. Both presses are
 * logged, then the ways part: closing asks first if the photo was edited, while applying calls the
 * image editor's onApply and goes back at once. The component doesn't observe the stores, so the
 * editor's state is read at the moment of a press and not while rendering.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { DimensionSize } from '@/editor/util/DimensionSize';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { ImageButton } from '@/ui/components/controls/ImageButton';
import { H1 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Lies over the photo, and is as high as the editor leaves room for: the stack's own header would cover the crop. */
export function ImageEditorHeader() {
  const { editorStore, services } = useStores();
  const { top } = useSafeAreaInsets();
  const { white } = useTheme().color;

  const logPress = (name: string) => {
    const { isImageEdited, imageSlot } = editorStore.imageEditor;
    const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR, AnalyticsEventTag.IMAGE_EDITOR];
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, name, { isImageEdited, imageSlotId: imageSlot?.id });
  };
  const close = () => {
    logPress('Image Editor close without saving');
    // An untouched photo has nothing to lose, so the screen closes without asking. Otherwise the
    // confirmation opens on top and, if confirmed, dismisses both screens.
    if (!editorStore.imageEditor.isImageEdited) router.back();
    else router.navigate('/editor/presentation/image-editor-dismiss-confirmation');
  };
  const apply = () => {
    // Logged before onApply, so that isImageEdited tells how the photo stood at the press.
    logPress('Image Editor save and close');
    // Must come before going back: the screen clears the image editor when it unmounts, and the
    // changes have to be handed over by then.
    editorStore.imageEditor.onApply();
    router.back();
  };
  return (
    <View
      style={{
        height: top + DimensionSize.HEADER_HEIGHT,
        paddingTop: top,
        paddingHorizontal: 10,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        backgroundColor: 'rgba(0, 0, 0, 0.5)',
        // In browsers the stack's own box stays deaf once another screen has covered it.
        pointerEvents: 'auto',
      }}
    >
      <ImageButton
        source="icon_close"
        tintColor={white}
        isHaptic
        accessibilityLabel={t('imageEditor:headerLeftIconClose.accessibilityLabel')}
        onPress={close}
      />
      <H1 role="heading" numberOfLines={1} allowFontScaling={false} style={{ color: white }}>
        {t('imageEditor:header.title')}
      </H1>
      <ImageButton
        source="icon_check"
        tintColor={white}
        isHaptic
        accessibilityLabel={t('imageEditor:confirmButton.title')}
        onPress={apply}
      />
    </View>
  );
}
