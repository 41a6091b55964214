/*
 * Holds the options sheet and the two sheets it leads to, the text editor and the layout picker,
 * and opens each through its handle with the data it is to show. The options and the text editor
 * are registered under names, and the slide editor screen opens the options by looking up that
 * name in the store. The layout picker's handle stays local, since it is opened from the options
 * here. All three report to the same callback, which counts how many are open.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { Slide } from '@/editor/presentation/Slide';
import type { Text } from '@/editor/presentation/Text';
import { t } from '@/i18n/t';
import { LayoutPickerBottomSheet } from '@/screens/editor/sheets/LayoutPickerBottomSheet';
import { SlideEditorOptionsBottomSheet } from '@/screens/editor/sheets/SlideEditorOptionsBottomSheet';
import { maxTextSheetHeight, TextEditorBottomSheet } from '@/screens/editor/sheets/TextEditorBottomSheet';
import { useRegisteredSheet } from '@/screens/editor/sheets/useRegisteredSheet';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';

interface SlideEditorBottomSheetProps {
  slide: Slide;
  /**
   * The page that the layout picker is opened for; it follows the scrolling of a photobook.
   */
  currentPage?: PageSide;
  layoutsAreAvailable: boolean;
  /**
   * Takes 0 or more as one sheet opened and a negative index as one closed, so every sheet here
   * has to report to it or the count goes wrong.
   */
  onBottomSheetChange: (index: number) => void;
}

/** The sheets of the slide editor. The options stay open below the sheet that they lead to. */
export const SlideEditorBottomSheet = observer(function SlideEditorBottomSheet({
  slide,
  currentPage = 'left',
  layoutsAreAvailable,
  onBottomSheetChange,
}: SlideEditorBottomSheetProps) {
  const { editorStore } = useStores();
  const options = useRegisteredSheet<Slide>(BottomSheetRegisteredModals.SLIDE_EDITOR_OPTIONS);
  const textEditor = useRegisteredSheet<readonly Text[]>(BottomSheetRegisteredModals.SLIDE_TEXT_EDITOR);
  const layoutPicker = useRef<DataBottomSheetHandle<Slide>>(null);
  const openTextEditor = () => {
    // The new layout may have no place for them.
    if (editorStore.assets?.isApplyingLayout) return;
    // The list is made at the press: the editor gets the texts the slide has at that moment,
    // without those that can't be edited.
    textEditor.current?.presentWithData(slide.texts.filter(({ isEditable }) => isEditable));
  };
  // Read here: what a sheet shows is drawn by itself, which observes nothing.
  const { isEditableTextAvailable } = slide;
  // Without `as const` the type of 'push' would widen to string and no longer fit a prop that
  // takes only certain words.
  const shared = { backdropOpacity: 0.2, stackBehavior: 'push', onChange: onBottomSheetChange } as const;
  return (
    <>
      <DataBottomSheet
        ref={options}
        {...shared}
        title={t('slideEditor:slideOptionsBottomSheetTitle.text')}
        renderContent={() => (
          <SlideEditorOptionsBottomSheet
            openTextEditor={openTextEditor}
            openLayoutPicker={() => layoutPicker.current?.presentWithData(slide)}
            isTextEditorAvailable={isEditableTextAvailable}
            isLayoutPickerAvailable={layoutsAreAvailable}
          />
        )}
      />
      <DataBottomSheet
        ref={layoutPicker}
        {...shared}
        title={t('slideEditor:closeLayoutPickerBottomSheet.accessibilityLabel')}
        renderContent={() => <LayoutPickerBottomSheet slide={slide} page={currentPage} />}
      />
      <DataBottomSheet
        ref={textEditor}
        {...shared}
        title={t('editor:editionBottomSheetTextEditor.title')}
        withScroll
        maxDynamicContentSize={maxTextSheetHeight}
        renderContent={showTexts}
      />
    </>
  );
});

/**
 * Takes its texts from what was presented and nothing from the component, so it can stand outside
 * and remain the same function at each drawing.
 */
const showTexts = (texts: readonly Text[]) => <TextEditorBottomSheet texts={texts} />;
