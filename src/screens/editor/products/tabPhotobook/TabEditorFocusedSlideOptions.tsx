import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CircleOptionButton } from './CircleOptionButton';
import { openTabSlideEditor } from './openTabSlideEditor';

interface TabEditorFocusedSlideOptionsProps {
  slide: Slide;
  /** The slide's place in the list. */
  index: number;
}

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR, AnalyticsEventTag.PRESENTATION_ACTION];

/** Below the spread in the middle. The cover stays as it is, and so do spreads that hold an end paper. */
export const TabEditorFocusedSlideOptions = observer(function TabEditorFocusedSlideOptions({
  slide,
  index,
}: TabEditorFocusedSlideOptionsProps) {
  const { editorStore, services } = useStores();
  const { gray } = useTheme().color;
  const { presentation } = editorStore;
  if (!presentation) return null;

  const isCover = slide.index === 0;
  const isEdge = slide.index === 1 || slide.index === presentation.slides.length - 1;
  const isLocked = isEdge && slide.workspace?.areFirstAndLastPageNotEditable;
  const logEvent = (name: string) =>
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, name, { slideIndex: slide.index });

  const remove = () => {
    logEvent('Slide removed');
    if (!presentation.deleteSlideById(slide.id)) return;
    // The next spread moves up under the finger.
    pauseTouch();
    const last = presentation.slides.length - 1;
    if (editorStore.slideFocusedIndex > last) editorStore.setSlideFocusedIndex(last);
  };
  const add = () => {
    logEvent('Slide added');
    presentation.duplicateSlideAtIndex(slide.index);
    // The copy lies below the screen's edge, so nobody would notice a second one.
    pauseTouch();
  };
  const edit = () => {
    // The list may not have told yet that it rests here.
    editorStore.setSlideFocusedIndex(index, false);
    openTabSlideEditor(index === 1 ? 'right' : 'left');
  };
  return (
    <View style={{ height: 64, marginTop: 10, borderBottomWidth: 1, borderColor: gray[300] }}>
      <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 32, marginBottom: 15 }}>
        {isCover || isLocked ? null : (
          <CircleOptionButton
            icon="icon_trash"
            text={t('editor:tabEditorFocusedSlideOptionRemoveButton.title')}
            onPress={remove}
          />
        )}
        {isCover ? null : (
          <CircleOptionButton
            icon="icon_duplicate"
            text={t('editor:tabEditorFocusedSlideOptionAddButton.title')}
            onPress={add}
          />
        )}
        <CircleOptionButton
          icon="icon_pencil"
          text={t('editor:tabEditorFocusedSlideOptionEditButton.title')}
          onPress={edit}
        />
      </View>
    </View>
  );
});
