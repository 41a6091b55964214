/*
 * Keeps the ids of the selected prints and applies copies, deletion and questions about text or
 * photo to them together. The set holds just ids: slides are looked up in the presentation and
 * copies in the project's parameters at the time of use. Whether the mode is active is a separate
 * flag, so a selection may be empty and still active. The limits are compared with the photos of
 * the whole project, not with those of the selection.
 */
import { makeAutoObservable } from 'mobx';
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import type { Slide } from '@/editor/presentation/Slide';
import type { Parameters } from '@/editor/project/Parameters';
import { ProductType } from '@/engine/constants/ProductType';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';

type SelectableSlide = Pick<Slide, 'id' | 'isEditableTextAvailable'> & { readonly imageSlots: readonly ImageSlot[] };

export interface SlideSelectionHost {
  readonly presentation: {
    readonly slides: readonly SelectableSlide[];
    readonly numberOfUsedPhotos: number;
    getSlideById(id: string): SelectableSlide | undefined;
    deleteSlideById(id: string): boolean;
  } | null;
  readonly project: { getParametersBySlideId(slideId: string): Parameters } | null;
  readonly photosLimits: PhotosLimit;
  isProductType(type: ProductType): boolean;
}

const differentQuantities = -1;

/** The prints that are selected together, and what can be done to all of them at once. */
export class SlideSelection {
  /** Ids in the order of selection. */
  readonly selectedSlides = new Set<string>();
  isActive = false;

  constructor(private readonly editorStore: SlideSelectionHost) {
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false }, { autoBind: true });
  }

  get areAllSelected(): boolean {
    // Compares numbers and not ids, so ids of slides that are gone have to be taken out first.
    // Without a presentation it is false, even with nothing selected.
    return this.editorStore.presentation?.slides.length === this.selectedSlides.size;
  }

  /** Where the customer's own photo is: only that one can be cropped. */
  get imageSlotForFirstSelectedSlide(): ImageSlot | undefined {
    // A set is walked in the order of insertion, so this is the slide selected first. It is
    // undefined for an empty selection.
    const [firstId] = this.selectedSlides;
    const slide = firstId === undefined ? undefined : this.editorStore.presentation?.getSlideById(firstId);
    return slide?.imageSlots.find(({ hasCustomerPhoto }) => hasCustomerPhoto);
  }

  get hasSelectedSlidesEditableText(): boolean {
    const slides = this.editorStore.presentation?.slides ?? [];
    return slides.some((slide) => this.selectedSlides.has(slide.id) && slide.isEditableTextAvailable);
  }

  /** The copies of each selected slide: 0 without a selection, -1 when they differ. */
  get quantityOfSlideRefForSelectedSlides(): number {
    // The set folds equal numbers into one: copies of 2, 2 and 1 leave two entries, and so -1.
    // Copies of 2 and 2 leave one, and so 2.
    const quantities = new Set(
      this.getSelectedParameters().map(([id, parameters]) => parameters.getSlideRefQuantity(id)),
    );
    // The default covers an empty selection, and a host without a project.
    const [first = 0] = quantities;
    return quantities.size > 1 ? differentQuantities : first;
  }

  activate(): void {
    this.isActive = true;
  }

  deactivate(): void {
    this.unselectAll();
    this.isActive = false;
  }

  selectSlide(slideId: string): void {
    this.selectedSlides.add(slideId);
  }

  unselectSlide(slideId: string): void {
    this.selectedSlides.delete(slideId);
    // Taking out the last slide by hand ends the mode, whereas `unselectAll` leaves it on so that
    // the customer can go on choosing.
    if (this.selectedSlides.size === 0) this.isActive = false;
  }

  toggleSlide(slideId: string): void {
    if (this.selectedSlides.has(slideId)) this.unselectSlide(slideId);
    else this.selectSlide(slideId);
  }

  selectAll(): void {
    // Slides already selected keep their earlier place, so the first selected slide stays the
    // same.
    for (const { id } of this.editorStore.presentation?.slides ?? []) this.selectedSlides.add(id);
  }

  unselectAll(): void {
    this.selectedSlides.clear();
  }

  /** Prints also go with their photos. A copy more would order them again. */
  unselectGoneSlides(): void {
    // Deleting from a set while walking it is allowed in JavaScript: the remaining ids are still
    // visited. Without a presentation no slide is found, and the selection is emptied.
    for (const id of this.selectedSlides) {
      if (!this.editorStore.presentation?.getSlideById(id)) this.selectedSlides.delete(id);
    }
  }

  /** The maximum is looked at once: one press may go past it when several slides are selected. */
  increaseQuantityOfSelectedSlides(): void {
    const { presentation, photosLimits } = this.editorStore;
    // Reaching the maximum is already enough to refuse. With a maximum of 4, a press at 3 photos
    // passes and one at 4 doesn't.
    if ((presentation?.numberOfUsedPhotos ?? 0) >= photosLimits.max) {
      const text1 = this.isPrints
        ? t('editor:reachedMaximumUsedPhotosCountError.text')
        : t('editor:reachedMaximumPagesCountError.text');
      toast.show({ type: 'warning', text1 });
      return;
    }
    for (const [id, parameters] of this.getSelectedParameters()) parameters.increaseSlideRefQuantity(id);
  }

  decreaseQuantityOfSelectedSlides(): void {
    const { presentation, photosLimits } = this.editorStore;
    // Looked at once for the whole press, too, and refused when the minimum is just met. That a
    // print keeps its last copy is left to the parameters.
    if ((presentation?.numberOfUsedPhotos ?? 0) <= photosLimits.min) {
      const text1 = this.isPrints
        ? t('editor:reachedMinimumUsedPhotosCountError.text')
        : t('editor:reachedMinimumPagesCountError.text');
      toast.show({ type: 'warning', text1 });
      return;
    }
    for (const [id, parameters] of this.getSelectedParameters()) parameters.decreaseSlideRefQuantity(id);
  }

  /** Slides that the presentation refuses to delete stay selected. */
  removeSelectedSlides(): void {
    // An id leaves the set after its slide was deleted, one by one, so a refusal in the middle
    // doesn't hold up the others. The mode stays active even if none remain.
    for (const id of this.selectedSlides) {
      if (this.editorStore.presentation?.deleteSlideById(id)) this.selectedSlides.delete(id);
    }
  }

  dispose(): void {
    this.deactivate();
  }

  private get isPrints(): boolean {
    return this.editorStore.isProductType(ProductType.PRINTS);
  }

  private getSelectedParameters(): [slideId: string, Parameters][] {
    const { project } = this.editorStore;
    // Pairs in the order of selection, as the parameters need the slide's id again for its copies.
    // Without a project the list is empty, so a change of copies does nothing.
    return project ? Array.from(this.selectedSlides, (id) => [id, project.getParametersBySlideId(id)]) : [];
  }
}
