import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { CalendarEditor } from '@/screens/editor/products/calendar/CalendarEditor';
import { PhotobookEditor } from '@/screens/editor/products/photobook/PhotobookEditor';
import { PrintsEditor } from '@/screens/editor/products/prints/PrintsEditor';
import { SimpleEditor } from '@/screens/editor/products/simple/SimpleEditor';
import { TabPhotobookEditor } from '@/screens/editor/products/tabPhotobook/TabPhotobookEditor';
import { EditorBottomSheet } from '@/screens/editor/sheets/EditorBottomSheet';
import { useStores } from '@/stores/useStores';
import { EditorBottomBar } from './EditorBottomBar';

const editors: Partial<Record<OfferProductGroup, ComponentType>> = {
  [OfferProductGroup.PRINTS]: PrintsEditor,
  [OfferProductGroup.OTHER]: SimpleEditor,
  [OfferProductGroup.TAB_PHOTOBOOK]: TabPhotobookEditor,
  [OfferProductGroup.PHOTOBOOK]: PhotobookEditor,
  [OfferProductGroup.CALENDAR]: CalendarEditor,
};

/** The open project in the editor of its product group. */
export const EditorScreen = observer(function EditorScreen() {
  const { presentation, editorProductGroup } = useStores().editorStore;
  if (!presentation) return null;
  const Editor = editorProductGroup && editors[editorProductGroup];
  if (!Editor) throw new Error(`Product type "${editorProductGroup}" has no editor yet`);
  return (
    <>
      <Editor />
      {editorProductGroup === OfferProductGroup.TAB_PHOTOBOOK ? null : <EditorBottomBar />}
      <EditorBottomSheet />
    </>
  );
});
