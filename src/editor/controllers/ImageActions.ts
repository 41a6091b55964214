/*
 * Remembers one photo slot by its id and carries out the menu's actions on it: edit, move, swap
 * and delete. An action first takes the slot through `takePressedSlot`, which looks it up afresh
 * and logs the press, and does nothing if the slot or its photo has gone. Edit and swap hand the
 * slot to another screen by its index, move hands it to the drag, and delete clears it here. The
 * focus lasts until `cancel` or until another slot takes it.
 */
import { makeAutoObservable } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { type Href, router } from '@/platform/router';
import type { AppServices } from '@/services/AppServices';
import { describeImageSlot } from './describeImageSlot';

export interface ImageActionsHost {
  readonly services: Pick<AppServices, 'analytics'>;
  readonly presentation: Pick<Presentation, 'getImageSlotById' | 'getImageSlotIndex' | 'getSlideByComponentId'> | null;
  readonly projectPhotos: Pick<ProjectPhotos, 'setSelectedImageSlotIndex'>;
  readonly drag: { startForImageSlot(slot: ImageSlot): void };
}

/** The photo slot for which a menu of actions is shown. */
export class ImageActions {
  /**
   * An id and not the slot itself, so that a slot built anew under the same id is still found.
   */
  private slotId = '';

  constructor(private readonly editorStore: ImageActionsHost) {
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false }, { autoBind: true });
  }

  /**
   * A layout that arrives meanwhile builds the slots anew, or takes this one out. Its photo may go, too, in the crop screen
   * or from the device.
   */
  get focusedImageSlot(): ImageSlot | null {
    const slot = this.editorStore.presentation?.getImageSlotById(this.slotId);
    return slot?.photo ? slot : null;
  }

  get focusedSlideIndex(): number | undefined {
    return this.editorStore.presentation?.getSlideByComponentId(this.focusedImageSlot?.id ?? '')?.index;
  }

  focusOnImageSlot(slot: ImageSlot): void {
    // Set before the event is logged, because the event's slide index is read through the focus.
    this.slotId = slot.id;
    this.logEvent('Image Actions Options show', slot);
  }

  isFocusedOnImageSlot(slot: ImageSlot): boolean {
    // Compares objects, not ids: a slot that has since been replaced doesn't match, nor does one
    // without a photo.
    return this.focusedImageSlot === slot;
  }

  editFocusedImage(): void {
    this.openForFocusedImage('edit', '/editor/presentation/image-editor');
  }

  moveFocusedImage(): void {
    const slot = this.takePressedSlot('move');
    // Which ends the focus.
    if (slot) this.editorStore.drag.startForImageSlot(slot);
  }

  swapFocusedImage(): void {
    this.openForFocusedImage('swap', '/editor/presentation/single-photo-selection');
  }

  deleteFocusedImage(): void {
    const slot = this.takePressedSlot('delete');
    if (!slot) return;
    // The press is logged before this, while the slot still has the photo that the focus depends
    // on.
    slot.clearSource();
    this.cancel();
  }

  cancel(): void {
    this.slotId = '';
  }

  dispose(): void {
    this.cancel();
  }

  /** The screen works on the slot that `projectPhotos` names as selected. The focus stays for the way back. */
  private openForFocusedImage(action: string, path: Href): void {
    const slot = this.takePressedSlot(action);
    if (!slot) return;
    const { presentation, projectPhotos } = this.editorStore;
    // Comes before the navigation, so that the screen finds its slot already selected.
    projectPhotos.setSelectedImageSlotIndex(presentation?.getImageSlotIndex(slot) ?? null);
    router.navigate(path);
  }

  private takePressedSlot(action: string): ImageSlot | null {
    const slot = this.focusedImageSlot;
    if (slot) this.logEvent(`Image Actions Options image ${action}`, slot, [AnalyticsEventTag.BUTTON_PRESSED]);
    return slot;
  }

  private logEvent(name: string, slot: ImageSlot, firstTags: readonly AnalyticsEventTag[] = []): void {
    const tags = [...firstTags, AnalyticsEventTag.EDITOR, AnalyticsEventTag.IMAGE_ACTION];
    const extra = describeImageSlot(slot, this.focusedSlideIndex);
    this.editorStore.services.analytics.logEvent(AnalyticsEventType.EVENT, tags, name, extra);
  }
}
