/*
 * Offers one option, which opens the text editor with the slide's editable texts. A slide without
 * such texts gets nothing at all instead of an empty row.
 */
import { observer } from 'mobx-react-lite';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { useStores } from '@/stores/useStores';
import { SheetOption, SheetOptions } from './SheetOptions';

/** What can be done with a page of a simple product. */
export const SimpleEditorSettingsBottomSheet = observer(function SimpleEditorSettingsBottomSheet({
  slide,
}: {
  slide: Slide;
}) {
  const { editorStore } = useStores();
  if (!slide.isEditableTextAvailable) return null;
  return (
    <SheetOptions>
      <SheetOption
        icon="icon_text"
        label={t('editor:simpleEditorOptionsBottomSheetButtonOpenTextEditor.title')}
        onPress={() => {
          // Picked at the tap, so the editor gets the texts as they are then, without those that
          // are fixed.
          const texts = slide.texts.filter(({ isEditable }) => isEditable);
          // While no sheet is registered under this name, the tap does nothing.
          editorStore.getBottomSheetRefByName(BottomSheetRegisteredModals.TEXT_EDITOR)?.presentWithData(texts);
        }}
      />
    </SheetOptions>
  );
});
