import { flow } from 'mobx';
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { Rect } from '@/common/Rect';
import type { CalendarEventFields } from '@/editor/kinds/CalendarEventFields';
import type { SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { PresentationValidationStatus } from '@/editor/kinds/PresentationValidationStatus';
import type { Product } from '@/editor/project/Product';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { notBuilt } from '@/editor/util/notBuilt';
import type { ProductType } from '@/engine/constants/ProductType';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { AppServices } from '@/services/AppServices';
import type { CalendarEvent } from './CalendarEvent';
import type { ImageSlot } from './ImageSlot';
import type { Slide, SlideHost } from './Slide';
import type { GlobalComponent, SlideComponent } from './SlideComponent';

/** What the open presentation asks of the photos chosen on the device. */
export interface PhotoSelectionSource {
  readonly selectedPhotoIds: readonly string[];
  set getNumberOfPhotosUsedInPresentation(getter: () => number);
  dispose(): void;
}

export interface PresentationHost extends SlideHost {
  readonly services: Pick<AppServices, 'photoAnalyser' | 'errorTracking'>;
  readonly dependencies: {
    readonly photoStore: SyncedPhotosSource & { readonly selection: PhotoSelectionSource };
    readonly myProjectsStore: { storeProjectLocally(segments: Partial<EditorSegments>): void };
    /** Keeps what the photo analyser has found. */
    storeImportantBoundingBoxes(photoId: string, boxes: readonly Rect[], orientation: number): void;
  };
  readonly product: Product | null;
  readonly projectPhotos: ProjectPhotos;
  readonly imageEditor: { readonly isImageEditorInUse: boolean; init(slot: ImageSlot): void };
  readonly photosLimits: PhotosLimit;
  isProductType(type: ProductType | readonly ProductType[]): boolean;
  openProjectProgressText: string;
}

/** The document that is being edited: its slides, what they share, and the rules for changing them. */
export class Presentation {
  id = '';
  slides: readonly Slide[] = [];
  globalComponents: readonly GlobalComponent[] = [];
  calendarEvents: readonly CalendarEvent[] = [];
  /** Since the last save. */
  isModified = false;
  /** The customer has seen it. */
  wasOpened = false;

  constructor(
    _originalJson: PresentationModel,
    readonly editorStore: PresentationHost,
  ) {}

  updateFromJSON(originalJson: PresentationModel): void {
    notBuilt(originalJson);
  }

  toServerJSON(): PresentationModel {
    return notBuilt();
  }

  dispose(): void {
    notBuilt();
  }

  markAsOpened(): void {
    notBuilt();
  }

  markAsModified(): void {
    notBuilt();
  }

  get allComponents(): readonly (SlideComponent | GlobalComponent)[] {
    return notBuilt();
  }

  get imageSlots(): readonly ImageSlot[] {
    return notBuilt();
  }

  get imageSlotsWithSource(): readonly ImageSlot[] {
    return notBuilt();
  }

  get emptyImageSlots(): readonly ImageSlot[] {
    return notBuilt();
  }

  get validationStatus(): PresentationValidationStatus {
    return notBuilt();
  }

  get uniquePhotosUsed(): readonly string[] {
    return notBuilt();
  }

  /** With every copy of a slide. */
  get numberOfUsedPhotos(): number {
    return notBuilt();
  }

  get numberOfPages(): number {
    return notBuilt();
  }

  get hasPhotobookReachedMaxPages(): boolean {
    return notBuilt();
  }

  /** -1 for a slot that is not in the presentation. */
  getImageSlotIndex(slot: ImageSlot): number {
    return notBuilt(slot);
  }

  getSlideById(id: string): Slide | undefined {
    return notBuilt(id);
  }

  getSlideByComponentId(componentId: string): Slide | undefined {
    return notBuilt(componentId);
  }

  /** In how many slots of the slides a photo is shown. */
  getNumberOfPhotosByUuid(uuid: string | null | undefined): number {
    return notBuilt(uuid);
  }

  autoSetPagesFromInitialPhotoSelection(): void {
    notBuilt();
  }

  // oxlint-disable-next-line require-yield -- not built
  readonly updateSlidesForNewPhotoSelection = flow(function* (
    this: Presentation,
    isSmart: boolean,
  ): Generator<unknown, void> {
    notBuilt(isSmart);
  });

  addNewSlidesForSelection(): void {
    notBuilt();
  }

  fillEmptyImageSlotsForSelection(): void {
    notBuilt();
  }

  refreshSlotsSource(): void {
    notBuilt();
  }

  /** In the slot that `projectPhotos` names as selected. */
  replacePhoto(photoId: string): void {
    notBuilt(photoId);
  }

  createSlideFromPhoto(photoId: string): Slide {
    return notBuilt(photoId);
  }

  swapImageSlotsSources(from: ImageSlot, to: ImageSlot): void {
    notBuilt(from, to);
  }

  removeDevicePhotoAndClearAllUnreachable(uuid: string): void {
    notBuilt(uuid);
  }

  clearFromUnreachablePhotos(): void {
    notBuilt();
  }

  duplicateSlideAtIndex(index: number): void {
    notBuilt(index);
  }

  /** Whether the slide was deleted. */
  deleteSlideById(id: string, force = false): boolean {
    return notBuilt(id, force);
  }

  validateIfCanAddSlide(slide: Slide): boolean {
    return notBuilt(slide);
  }

  validateIfCanDeleteSlide(slide: Slide): boolean {
    return notBuilt(slide);
  }

  /** The slides take the places from `start` on; those from `end` on stay. A negative end counts from the back. */
  updateSlidesOrder(slides: readonly Slide[], start: number, end: number): void {
    notBuilt(slides, start, end);
  }

  syncSlidesWithParameters(): void {
    notBuilt();
  }

  updateSlideIndices(): void {
    notBuilt();
  }

  addCalendarEvent(fields: CalendarEventFields): void {
    notBuilt(fields);
  }

  deleteCalendarEvent(event: CalendarEvent): void {
    notBuilt(event);
  }
}
