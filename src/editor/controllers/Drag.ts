/*
 * Keeps track of the photo that is being dragged and swaps the sources of two slots when it is
 * dropped on another one. The state is just the id of the source slot, from which the slot and its
 * slide are looked up in the current presentation. A drag begins with startForImageSlot and ends
 * with a drop or a cancel, both of which clear the id. Start and drop are also logged for
 * analytics.
 */
import { makeAutoObservable } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import type { Presentation } from '@/editor/presentation/Presentation';
import { ProductType } from '@/engine/constants/ProductType';
import type { AppServices } from '@/services/AppServices';
import { describeImageSlot } from './describeImageSlot';

export interface DragHost {
  readonly services: Pick<AppServices, 'analytics'>;
  readonly presentation: Pick<
    Presentation,
    'imageSlots' | 'getImageSlotById' | 'getSlideByComponentId' | 'swapImageSlotsSources'
  > | null;
  readonly imageActions: { cancel(): void };
  isProductType(type: ProductType): boolean;
}

/** A photo that is being carried from one slot to another. */
export class Drag {
  /**
   * Empty while nothing is dragged.
   */
  private slotId = '';

  constructor(private readonly editorStore: DragHost) {
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false }, { autoBind: true });
  }

  /** A layout that arrives on the way builds the slots anew, or takes this one out. */
  get imageSlotInDrag(): ImageSlot | null {
    // Found anew by id instead of being kept, so a slot that is gone gives null and the drag
    // counts as off.
    return this.editorStore.presentation?.getImageSlotById(this.slotId) ?? null;
  }

  get slideIndexInDrag(): number | undefined {
    return this.getSlideIndex(this.slotId);
  }

  get isOn(): boolean {
    return this.imageSlotInDrag !== null;
  }

  get isAvailable(): boolean {
    const { presentation } = this.editorStore;
    // A swap needs two slots: with one slot, or no presentation, dragging is not offered. Neither
    // is it for prints.
    return (presentation?.imageSlots.length ?? 0) > 1 && !this.editorStore.isProductType(ProductType.PRINTS);
  }

  isDraggingForImageSlot(slot: ImageSlot): boolean {
    return this.imageSlotInDrag === slot;
  }

  startForImageSlot(slot: ImageSlot): void {
    this.editorStore.imageActions.cancel();
    // Set before the event is logged, because slideIndexInDrag looks the slide up by this id.
    this.slotId = slot.id;
    this.logEvent('Image Drag started', describeImageSlot(slot, this.slideIndexInDrag));
  }

  dropForImageSlot(target: ImageSlot): void {
    // Both are computed from slotId, so they are read once up front and stay the same through the
    // rest of the drop.
    const { imageSlotInDrag, slideIndexInDrag } = this;
    const source = describeImageSlot(imageSlotInDrag, slideIndexInDrag);
    // Either the source vanished on the way or the photo came back to its own slot. Nothing is
    // swapped, and the event says canceled.
    if (!imageSlotInDrag || imageSlotInDrag === target) {
      this.logEvent('Image Drag canceled', source);
    } else {
      // Described before the swap, so the event shows what the two slots held when the photo was
      // dropped.
      this.logEvent('Image Drag dropped', { source, target: describeImageSlot(target, this.getSlideIndex(target.id)) });
      this.editorStore.presentation?.swapImageSlotsSources(imageSlotInDrag, target);
    }
    // Runs after both outcomes, so no drag is left on.
    this.cancel();
  }

  cancel(): void {
    this.slotId = '';
  }

  dispose(): void {
    this.cancel();
  }

  private getSlideIndex(slotId: string): number | undefined {
    // Undefined when no slide holds the component, for example once a new layout has taken the
    // slot out.
    return this.editorStore.presentation?.getSlideByComponentId(slotId)?.index;
  }

  private logEvent(name: string, extra: Record<string, unknown>): void {
    const tags = [AnalyticsEventTag.EDITOR, AnalyticsEventTag.IMAGE_DRAG];
    this.editorStore.services.analytics.logEvent(AnalyticsEventType.EVENT, tags, name, extra);
  }
}
