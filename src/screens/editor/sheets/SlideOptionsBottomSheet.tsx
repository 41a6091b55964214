import { useBottomSheet, useBottomSheetModal } from '@gorhom/bottom-sheet';
import { observer } from 'mobx-react-lite';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { SheetOption, SheetOptions } from './SheetOptions';

interface SlideOptionsBottomSheetProps {
  slide: Slide;
  isCalendar?: boolean;
}

/** What can be done with a slide of a photobook. A slide that must stay where it is offers nothing here. */
export const SlideOptionsBottomSheet = observer(function SlideOptionsBottomSheet({
  slide,
  isCalendar = false,
}: SlideOptionsBottomSheetProps) {
  const { presentation } = useStores().editorStore;
  const { dismiss } = useBottomSheetModal();
  const { index, workspace } = slide;
  const isEdge = index === 1 || index === (presentation?.slides.length ?? 0) - 1;
  const isLocked = isCalendar || index === 0 || (isEdge && workspace?.areFirstAndLastPageNotEditable === true);
  const { animatedIndex } = useBottomSheet();
  // A sheet on its way up may not be measured yet, and would not close.
  useAnimatedReaction(
    () => isLocked && animatedIndex.get() === 0,
    (isDone) => {
      if (isDone) scheduleOnRN(dismiss);
    },
    [isLocked, dismiss],
  );

  return (
    <SheetOptions>
      <SheetOption
        icon="icon_edit"
        label={t('editor:photobookSlideOptionsBottomSheetButtonEdit.title')}
        onPress={() => {
          router.navigate(`/editor/presentation/slide-editor?slideIndex=${index}&initialPage=left`);
          dismiss();
        }}
      />
      {isLocked ? null : (
        <SheetOption
          icon="icon_duplicate"
          label={t('editor:photobookSlideOptionsBottomSheetButtonDuplicate.title')}
          onPress={() => {
            presentation?.duplicateSlideAtIndex(index);
            // The copy lies behind this sheet, so nobody would notice a second one.
            pauseTouch();
          }}
        />
      )}
      {isLocked ? null : (
        <SheetOption
          icon="icon_trash"
          label={t('editor:photobookSlideOptionsBottomSheetButtonDelete.title')}
          onPress={() => {
            if (presentation?.deleteSlideById(slide.id)) dismiss();
          }}
        />
      )}
    </SheetOptions>
  );
});
