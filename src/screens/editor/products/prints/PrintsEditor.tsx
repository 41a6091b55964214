/*
 * Joins the list of prints to a settings sheet that follows the selection in the store. A card
 * that activates the selection thereby brings up the sheet, and dismissing the sheet deactivates
 * the selection, so each side can end the other.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { SlideList } from '@/screens/editor/products/SlideList';
import { PausedWhileLoading } from '@/screens/editor/sheets/PausedWhileLoading';
import { useStores } from '@/stores/useStores';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { PrintPresentationPage } from './PrintPresentationPage';
import { PrintsSettingsBottomSheet } from './PrintsSettingsBottomSheet';

/** All prints, and a sheet for those that are selected. */
export const PrintsEditor = observer(function PrintsEditor() {
  const { slideSelection } = useStores().editorStore;
  const { isActive, selectedSlides } = slideSelection;
  const settings = useRef<DataBottomSheetHandle<null>>(null);
  // Depends on `isActive` alone, so that selecting further prints doesn't present the sheet again.
  // The cleanup closes it when the selection ends, and also when the editor goes away during one.
  useEffect(() => {
    const sheet = settings.current;
    if (!isActive || !sheet) return undefined;
    // No data is needed: the content reads the selection from the store.
    sheet.presentWithData(null);
    return () => sheet.forceClose();
  }, [isActive]);

  return (
    <>
      {/* The sheet covers the end of the list. */}
      <SlideList renderSlide={renderPrint} isAnimated paddingBottom={isActive ? 160 : undefined} />
      <DataBottomSheet
        ref={settings}
        title={t(
          selectedSlides.size === 1
            ? 'editor:printsEditionBottomSheetTitle.text.one'
            : 'editor:printsEditionBottomSheetTitle.text.more',
        )}
        hideBackdrop
        disableBottomInsets
        renderContent={showSettings}
        onDismiss={() => slideSelection.deactivate()}
      />
    </>
  );
});

const renderPrint = (slide: Slide, index: number) => <PrintPresentationPage slide={slide} index={index} />;
const showSettings = () => (
  <PausedWhileLoading>
    <PrintsSettingsBottomSheet />
  </PausedWhileLoading>
);
