/*
 * Offers what can be done with the selected prints, choosing the options anew from the store at
 * each drawing. Text and style open sheets that are registered with the editor store, crop leaves
 * for the image editor, and copies and deletion act on the selection directly. The order of steps
 * matters where an option ends the selection it has read from.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { TemplateComponentName } from '@/editor/kinds/TemplateComponentName';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { SheetOption, SheetOptions } from '@/screens/editor/sheets/SheetOptions';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { useStores } from '@/stores/useStores';
import { Counter } from '@/ui/components/controls/Counter';

/** Of five equally wide options, those with long words would break them. */
const asWideAsWords = { flexBasis: 'auto' } as const;
/** "Delete" stays where it is when options before it go: moved up, it would lie where a copy was added. */
const atEnd = { ...asWideAsWords, flexGrow: 0, minWidth: 52 } as const;

/** Texts and crop are those of one print; everything else goes for all selected ones. */
export const SelectedPrintsOptions = observer(function SelectedPrintsOptions() {
  const { editorStore } = useStores();
  const { slideSelection, presentation, projectPhotos, steps, productFamily } = editorStore;
  const isSingle = slideSelection.selectedSlides.size === 1;
  const hasText = slideSelection.hasSelectedSlidesEditableText;
  const styleStep = steps.getEditorTemplatedStepComponentByTemplateName(TemplateComponentName.SLIDE_ATTRIBUTE_SELECTOR);
  // The style option needs a step and the attribute it names. Without the step or a product
  // family, the empty list leaves `style` undefined, and the option isn't drawn.
  const [style] = (styleStep && productFamily?.getAttributesByIds([styleStep.attributeId])) ?? [];

  const editText = () => {
    // The text sheet takes the place of this one, which ends the selection.
    const [slideId = ''] = slideSelection.selectedSlides;
    // Looked up before the sheet is presented, as the selection ends with that. A slide that isn't
    // found gives an empty list, and the sheet is presented all the same.
    const texts = presentation?.getSlideById(slideId)?.texts.filter(({ isEditable }) => isEditable);
    editorStore.getBottomSheetRefByName(BottomSheetRegisteredModals.TEXT_EDITOR)?.presentWithData(texts ?? []);
  };
  const editPhoto = () => {
    // Taken before `deactivate`, because it is derived from the selection. Without a slot or a
    // presentation the press does nothing, and the selection stays.
    const imageSlot = slideSelection.imageSlotForFirstSelectedSlide;
    if (!imageSlot || !presentation) return;
    slideSelection.deactivate();
    // The address of the image editor names no photo. The index in the store does, so it is set
    // before leaving.
    projectPhotos.setSelectedImageSlotIndex(presentation.getImageSlotIndex(imageSlot));
    router.navigate('/editor/presentation/image-editor');
  };
  return (
    <SheetOptions>
      {isSingle && hasText ? (
        <SheetOption
          icon="icon_text"
          label={t('editor:editionBottomSheetButtonText.title')}
          style={asWideAsWords}
          onPress={editText}
        />
      ) : null}
      {style ? (
        <SheetOption
          icon="icon_style"
          label={t('editor:printsEditionBottomSheetButtonStyle.title')}
          style={asWideAsWords}
          onPress={() =>
            editorStore
              .getBottomSheetRefByName(BottomSheetRegisteredModals.SLIDE_ATTRIBUTE_SELECTOR)
              ?.presentWithData(style)
          }
        />
      ) : null}
      {isSingle ? (
        <SheetOption
          icon="icon_crop"
          label={t('editor:printsEditionBottomSheetButtonEdit.title')}
          style={asWideAsWords}
          onPress={editPhoto}
        />
      ) : null}
      <Copies />
      <SheetOption
        icon="icon_trash"
        label={t('editor:printsEditionBottomSheetButtonDelete.title')}
        style={atEnd}
        onPress={() => slideSelection.removeSelectedSlides()}
      />
    </SheetOptions>
  );
});

const Copies = observer(function Copies() {
  const { slideSelection } = useStores().editorStore;
  // One number for all selected prints. Below 0 it is no quantity to show: -1 gives the translated
  // word for many, while 3 is shown as it is.
  const count = slideSelection.quantityOfSlideRefForSelectedSlides;
  return (
    <View style={{ alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 }}>
      <Counter
        count={count < 0 ? t('editor:printsEditionBottomSheetMany.count') : count}
        enableRecursiveTouch
        plusAccessibilityLabel={t('editor:addCopy.accessibilityLabel')}
        minusAccessibilityLabel={t('editor:removeCopy.accessibilityLabel')}
        onPlusPress={() => slideSelection.increaseQuantityOfSelectedSlides()}
        onMinusPress={() => slideSelection.decreaseQuantityOfSelectedSlides()}
      />
    </View>
  );
});
