import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useCallback } from 'react';
import { View } from 'react-native';
import { EditorMode } from '@/common/EditorMode';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { CalendarEditor } from '@/screens/editor/products/calendar/CalendarEditor';
import { PhotobookEditor } from '@/screens/editor/products/photobook/PhotobookEditor';
import { PrintsEditor } from '@/screens/editor/products/prints/PrintsEditor';
import { SimpleEditor } from '@/screens/editor/products/simple/SimpleEditor';
import { TabPhotobookEditor } from '@/screens/editor/products/tabPhotobook/TabPhotobookEditor';
import { EditorBottomSheet } from '@/screens/editor/sheets/EditorBottomSheet';
import { ThumbnailGenerator } from '@/screens/editor/thumbnail/ThumbnailGenerator';
import { ThumbnailGenerator as PropositionThumbnailGenerator } from '@/screens/propositions/ThumbnailGenerator';
import { useStores } from '@/stores/useStores';
import { Coverable } from '@/ui/components/touch/Coverable';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { EditorBottomBar } from './EditorBottomBar';
import { useUnsavedWork } from './useUnsavedWork';
import { useWayToCart } from './useWayToCart';

const editors: Partial<Record<OfferProductGroup, ComponentType>> = {
  [OfferProductGroup.PRINTS]: PrintsEditor,
  [OfferProductGroup.OTHER]: SimpleEditor,
  [OfferProductGroup.TAB_PHOTOBOOK]: TabPhotobookEditor,
  [OfferProductGroup.PHOTOBOOK]: PhotobookEditor,
  [OfferProductGroup.CALENDAR]: CalendarEditor,
};

const asHighAsContent = {};

/** The open project in the editor of its product group. */
export const EditorScreen = observer(function EditorScreen() {
  const { editorStore, services, smartStore, myProjectsStore } = useStores();
  const { presentation, editorProductGroup } = editorStore;
  const { isEditingWithoutCopy } = myProjectsStore;
  // These belong to the cart that they were opened from, and are left by the buttons on the screen.
  const isFromCart = isEditingWithoutCopy || editorStore.mode === EditorMode.EDIT_FROM_CROSS_SELLING;
  useBlockHardwareBack(useWayToCart(), isFromCart);
  useUnsavedWork(isEditingWithoutCopy);
  useFocusEffect(
    useCallback(() => {
      services.analytics.openPresentation();
      return () => editorStore.drag.cancel();
    }, [editorStore, services]),
  );

  const { white, gray } = useTheme().color;
  if (!presentation) return null;
  const Editor = editorProductGroup && editors[editorProductGroup];
  if (!Editor) throw new Error(`Product type "${editorProductGroup}" has no editor yet`);
  return (
    <>
      <ThumbnailGenerator />
      {smartStore.thumbnailGeneration.isGeneratorInjected ? <PropositionThumbnailGenerator /> : null}
      {/* What is drawn for the project's picture must not shine through. White pages stand out from gray, a mug is white. */}
      <View style={{ flex: 1, backgroundColor: editorProductGroup === OfferProductGroup.OTHER ? white : gray[100] }}>
        <Editor />
      </View>
      {editorProductGroup === OfferProductGroup.TAB_PHOTOBOOK ? null : (
        // The sheet for selected prints lies over it, and leaves the prints in use.
        <Coverable isCovered={editorStore.slideSelection.isActive} style={asHighAsContent}>
          <EditorBottomBar />
        </Coverable>
      )}
      <EditorBottomSheet />
    </>
  );
});
