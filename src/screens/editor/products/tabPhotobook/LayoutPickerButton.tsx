/*
 * Opens a sheet with the layouts for the focused side of the focused slide. The button and its
 * sheet are mounted together, and the parent hears of each change of the sheet's index.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { LayoutPickerBottomSheet } from '@/screens/editor/sheets/LayoutPickerBottomSheet';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { MenuButton } from './MenuButton';

interface LayoutPickerButtonProps {
  onBottomSheetChange: (index: number) => void;
}

export const LayoutPickerButton = observer(function LayoutPickerButton({
  onBottomSheetChange,
}: LayoutPickerButtonProps) {
  const surface = useStores().editorStore.slideEditorState?.focusedSurface;
  const sheet = useRef<DataBottomSheetHandle<Slide>>(null);
  // Without a slide the sheet goes as well as the button, so `slide` and `side` are there for
  // whatever is below.
  if (!surface?.slide) return null;
  // The sheet's content takes these from the render and not from the data given at the press, so
  // the two always belong to one surface.
  const { slide, side } = surface;
  return (
    <>
      <MenuButton
        iconSource="icon_layout"
        text={t('tabSlideEditor:slideOptionsBottomSheetButtonOpenLayoutPicker.title')}
        onPress={() => sheet.current?.presentWithData(slide)}
      />
      <DataBottomSheet
        ref={sheet}
        title={t('tabSlideEditor:closeLayoutPickerBottomSheet.accessibilityLabel')}
        backdropOpacity={0.2}
        stackBehavior="push"
        onChange={onBottomSheetChange}
        renderContent={() => <LayoutPickerBottomSheet slide={slide} page={side} />}
      />
    </>
  );
});
