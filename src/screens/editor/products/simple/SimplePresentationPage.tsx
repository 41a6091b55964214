/*
 * Draws one slide without its background and lays a button over it when the slide has editable
 * text. A press looks up the settings sheet in the editor store and presents it with this slide as
 * its data, so one sheet can serve whichever page asks for it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { ProjectPageUI } from '@/screens/editor/cards/ProjectPageUI';
import { SlideButton } from '@/screens/editor/cards/SlideButton';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { useStores } from '@/stores/useStores';

interface SimplePresentationPageProps {
  slide: Slide;
  index: number;
}

/** A page with a button for its texts, where it has any. */
export const SimplePresentationPage = observer(function SimplePresentationPage({
  slide,
  index,
}: SimplePresentationPageProps) {
  // The sheet is looked up at the press, not at render; if none is registered by then, the press
  // does nothing.
  const { editorStore } = useStores();
  return (
    <View>
      <ProjectPageUI slide={slide} index={index} withBackground={false} />
      {slide.isEditableTextAvailable ? (
        <SlideButton
          side="right"
          accessibilityLabel={t('editor:activateSelectionModeButton.accessibilityLabel')}
          onPress={() =>
            editorStore
              .getBottomSheetRefByName(BottomSheetRegisteredModals.SIMPLE_EDITOR_SETTINGS)
              ?.presentWithData(slide)
          }
        />
      ) : null}
    </View>
  );
});
