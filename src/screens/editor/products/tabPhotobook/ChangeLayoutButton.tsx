/*
 * Applies the layout that follows the present one in the list for the selected tag, on the focused
 * side of the focused slide. The list and the present position are worked out at render, and the
 * press only starts the flow.
 */
import { observer } from 'mobx-react-lite';
import { EditorType } from '@/common/EditorType';
import { t } from '@/i18n/t';
import { useTask } from '@/screens/account/useTask';
import { useStores } from '@/stores/useStores';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { MenuButton } from './MenuButton';

/** Gives the page the next layout of its kind, and after the last one the first. */
export const ChangeLayoutButton = observer(function ChangeLayoutButton() {
  const { slideEditorState, assets } = useStores().editorStore;
  const start = useTask();
  // A page that is swiped away still gets its layout.
  const { execute: apply } = useCancellableFlow({ disableUnmountAutoCleanup: true });
  const surface = slideEditorState?.focusedSurface;
  if (!surface?.slide || !assets) return null;

  const { slide, side } = surface;
  const tagId = slide.getSelectedLayoutTagId(side);
  const layouts = slide.getLayoutAssetsForSelectedTagForPage(side);
  const shownIndex = layouts.findIndex(({ id }) => id === slide.getSelectedLayoutAssetId(side));
  // With three layouts, index 2 leads to 3 % 3 = 0. A layout that is not in the list has index -1
  // and leads to 0 too. An empty list gives NaN, so `next` is undefined.
  const next = layouts[(shownIndex + 1) % layouts.length];
  const change = async () => {
    // Stops a press without a next layout, and one that comes while a layout is still being
    // applied.
    if (!next || assets.isApplyingLayout) return;
    await apply(assets.applyLayoutForSlide(slide.id, next.id, tagId, side, EditorType.YOL));
  };
  return (
    <MenuButton
      iconSource="icon_refresh"
      text={t('tabSlideEditor:layoutPickerBottomSheetTitle.text')}
      onPress={() => start(change)}
    />
  );
});
