/*
 * Opens a sheet for the texts of the focused page. The press hands the editable texts to the sheet
 * as data, and `showTexts` turns that data into the editor. Each change of the sheet's index goes
 * to the parent through `onBottomSheetChange`.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import type { Text } from '@/editor/presentation/Text';
import { t } from '@/i18n/t';
import { maxTextSheetHeight, TextEditorBottomSheet } from '@/screens/editor/sheets/TextEditorBottomSheet';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { MenuButton } from './MenuButton';

interface EditTextButtonProps {
  onBottomSheetChange: (index: number) => void;
}

export const EditTextButton = observer(function EditTextButton({ onBottomSheetChange }: EditTextButtonProps) {
  // May be missing while there is no editor state; the button stays, and a press then presents an
  // empty list.
  const surface = useStores().editorStore.slideEditorState?.focusedSurface;
  const sheet = useRef<DataBottomSheetHandle<readonly Text[]>>(null);
  return (
    <>
      <MenuButton
        iconSource="icon_text"
        text={t('tabSlideEditor:slideOptionsBottomSheetButtonOpenTextEditor.title')}
        onPress={() => sheet.current?.presentWithData(surface?.editableTexts ?? [])}
      />
      <DataBottomSheet
        ref={sheet}
        title={t('tabSlideEditor:editionBottomSheetTextEditor.title')}
        backdropOpacity={0.2}
        stackBehavior="push"
        withScroll
        maxDynamicContentSize={maxTextSheetHeight}
        onChange={onBottomSheetChange}
        renderContent={showTexts}
      />
    </>
  );
});

/**
 * Needs nothing but the data of the sheet, so it can stand outside the component and stay the same
 * function at every render.
 */
const showTexts = (texts: readonly Text[]) => <TextEditorBottomSheet texts={texts} />;
