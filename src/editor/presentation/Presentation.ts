import { compareShallow, flow, makeAutoObservable, observableRef, reaction } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { Rect } from '@/common/Rect';
import { wait } from '@/common/wait';
import type { CalendarEventFields } from '@/editor/kinds/CalendarEventFields';
import type { SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { ImageSlotValidationStatus } from '@/editor/kinds/ImageSlotValidationStatus';
import { PresentationValidationStatus } from '@/editor/kinds/PresentationValidationStatus';
import type { Product } from '@/editor/project/Product';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { getSegments } from '@/editor/util/getSegments';
import { PresentationUtil } from '@/editor/util/PresentationUtil';
import { BindArray } from '@/engine/base/BindArray';
import { ProductType } from '@/engine/constants/ProductType';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { AppServices } from '@/services/AppServices';
import { CalendarEvent } from './CalendarEvent';
import { createGlobalComponent } from './createGlobalComponent';
import { createPrint, putPhotoOnPrint } from './createPrint';
import { rememberCrops } from './cropAgain';
import { followChanges } from './followChanges';
import { ImageSlot } from './ImageSlot';
import { layOutFormerEndPaper } from './layOutFormerEndPaper';
import { fitPrints, layOutPrints, showsWholePhoto } from './layOutPrints';
import { Slide, type SlideHost } from './Slide';
import type { GlobalComponent, SlideComponent } from './SlideComponent';
import { canAddSlide, canDeleteSlide } from './slideCountRules';
import { takeNeededSlides } from './takeNeededSlides';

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
  readonly attributes: { readonly reloadPresentationLoadingState: LoadingState };
  readonly imageEditor: { readonly isImageEditorInUse: boolean; init(slot: ImageSlot): void };
  readonly photosLimits: PhotosLimit;
  isProductType(type: ProductType | readonly ProductType[]): boolean;
  openProjectProgressText: string;
}

/** In milliseconds. */
const clearingDelay = 400;

/** Of the others, the picture shows the first slide alone. */
const slideCountsInPicture: Partial<Record<ProductType, number>> = {
  [ProductType.PRINTS]: 3,
  [ProductType.PHOTOBOOK]: 2,
  [ProductType.CALENDAR]: 2,
};

/** The document that is being edited: its slides, what they share, and the rules for changing them. */
export class Presentation {
  id = '';
  /** Replaced whenever a slide comes, goes or moves, never changed in place. */
  slides: readonly Slide[] = [];
  globalComponents: readonly GlobalComponent[] = [];
  calendarEvents: readonly CalendarEvent[] = [];
  /** Since the last save. */
  isModified = false;
  /** The customer has seen it. */
  wasOpened = false;
  private readonly disposers: readonly (() => void)[];
  private clearingTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private originalJson: PresentationModel,
    readonly editorStore: PresentationHost,
  ) {
    this.updateFromJSON(originalJson);
    makeAutoObservable<this, 'originalJson' | 'disposers' | 'clearingTimer' | 'reshapedImageSlots'>(
      this,
      {
        originalJson: false,
        editorStore: false,
        disposers: false,
        clearingTimer: false,
        // Nobody is told when photos get their uuids.
        reshapedImageSlots: false,
        slides: observableRef,
        globalComponents: observableRef,
        calendarEvents: observableRef,
      },
      { autoBind: true },
    );
    this.renumberSlides();
    // Asked also after the project was closed.
    editorStore.dependencies.photoStore.selection.getNumberOfPhotosUsedInPresentation = () =>
      editorStore.project ? this.numberOfUsedPhotos : 0;
    this.disposers = [
      followChanges(
        () => this.slides,
        () => {
          this.renumberSlides();
          this.markAsModified();
          this.storeLocally();
        },
      ),
      followChanges(
        () => this.wasOpened,
        () => this.storeLocally(),
      ),
      reaction(
        // The answer to a change of attributes still names the photos as it found them.
        () =>
          this.reshapedImageSlots.length > 0 &&
          editorStore.attributes.reloadPresentationLoadingState !== LoadingState.LOADING,
        (isDue) => isDue && this.cropReshapedPhotos(),
      ),
    ];
  }

  /** Slides that keep their place stay the same objects. */
  updateFromJSON(originalJson: PresentationModel): void {
    const cropAgain = rememberCrops(this.imageSlots);
    this.originalJson = originalJson;
    this.id = originalJson.id;
    this.setSlides(
      originalJson.slides.map((document, index) => {
        const slide = this.slides[index];
        if (slide?.id !== document.id) return new Slide(this.editorStore, document, index);
        slide.updateFromJSON(document);
        return slide;
      }),
    );
    const { userCelebrations } = originalJson.additionalFields;
    this.calendarEvents = userCelebrations?.map((event) => new CalendarEvent(event, true)) ?? [];
    this.globalComponents = originalJson.globalComponents.toArray().flatMap((document) => {
      const component = createGlobalComponent(document);
      if (component) return component;
      this.editorStore.services.errorTracking.logWarning(`Unsupported global component (type: ${document.type})`);
      return [];
    });
    cropAgain(this.imageSlots);
  }

  /**
   * After a step of the engine that has changed one slide. On the others the customer may be at work by now, with a text
   * or a photo slot in hand that a new object would replace.
   */
  updateSlideFromJSON(id: string, { slides }: PresentationModel): void {
    const document = slides.getByKey(id);
    const slide = this.getSlideById(id);
    if (!document || !slide) return;
    const { imageEditor } = this.editorStore;
    const { selectedImageSlot } = this;
    const cropAgain = rememberCrops(slide.imageSlots);
    this.keepSelectedImageSlot(() => slide.updateFromJSON(document));
    cropAgain(slide.imageSlots);
    const newSlot = this.selectedImageSlot;
    // Its photo is cropped anew, in the slot's new shape. What is done to the old slot would be lost.
    if (imageEditor.isImageEditorInUse && newSlot !== selectedImageSlot && newSlot?.photo) imageEditor.init(newSlot);
  }

  /** The global components stay as they are in the document. */
  toServerJSON(): PresentationModel {
    const { originalJson, slides, calendarEvents } = this;
    originalJson.slides = new BindArray(slides.map((slide) => slide.toServerJSON()));
    originalJson.additionalFields.userCelebrations = new BindArray(
      calendarEvents.filter(({ isUserEvent }) => isUserEvent).map((event) => event.toServerJSON()),
    );
    return originalJson;
  }

  dispose(): void {
    this.disposers.forEach((stop) => stop());
    // By then no photo is known any more, and every slot would look unreachable.
    clearTimeout(this.clearingTimer);
  }

  markAsOpened(): void {
    this.wasOpened = true;
  }

  markAsModified(): void {
    this.isModified = true;
  }

  get allComponents(): readonly (SlideComponent | GlobalComponent)[] {
    return [...this.slides.flatMap(({ components }) => components), ...this.globalComponents];
  }

  get imageSlots(): readonly ImageSlot[] {
    return this.allComponents.filter((component) => component instanceof ImageSlot);
  }

  get imageSlotsWithSource(): readonly ImageSlot[] {
    return this.imageSlots.filter(({ source }) => source);
  }

  /** Also when the theme brings them all: some designs are ordered as they are. */
  get hasPictures(): boolean {
    return this.imageSlotsWithSource.length > 0;
  }

  /** Their photos were cropped or turned on the device, and would be stretched. */
  private get reshapedImageSlots(): readonly ImageSlot[] {
    const { projectPhotos } = this.editorStore;
    return this.imageSlotsWithSource.filter(({ source }) => projectPhotos.isReshaped(source!.id));
  }

  get emptyImageSlots(): readonly ImageSlot[] {
    return this.imageSlots.filter(({ source }) => !source);
  }

  /** Those that the project's picture shows. */
  get slidesInPicture(): readonly Slide[] {
    return this.slides.slice(0, slideCountsInPicture[this.editorStore.productFamily!.productType] ?? 1);
  }

  /** The worst that is found. Nobody here knows how good a photo is that another phone has. */
  get validationStatus(): PresentationValidationStatus {
    const known = this.imageSlots.filter(({ isPhotoMissing }) => !isPhotoMissing);
    const found = new Set(known.map(({ validationStatus }) => validationStatus));
    if (found.has(ImageSlotValidationStatus.EMPTY)) return PresentationValidationStatus.EMPTY_IMAGE_SLOTS;
    if (found.has(ImageSlotValidationStatus.VERY_LOW_QUALITY_PHOTO)) {
      return PresentationValidationStatus.VERY_LOW_QUALITY_PHOTOS;
    }
    return found.has(ImageSlotValidationStatus.LOW_QUALITY_PHOTO)
      ? PresentationValidationStatus.LOW_QUALITY_PHOTOS
      : PresentationValidationStatus.OK;
  }

  get uniquePhotosUsed(): readonly string[] {
    const slots = this.imageSlots.filter(({ hasCustomerPhoto }) => hasCustomerPhoto);
    return [...new Set(slots.map(({ source }) => source!.id))];
  }

  /** With every copy of a slide. */
  get numberOfUsedPhotos(): number {
    return this.slides.reduce((sum, slide) => sum + slide.customerPhotoCount * slide.quantity, 0);
  }

  get numberOfPages(): number {
    return this.getNumberOfPages(this.slides.length);
  }

  get hasPhotobookReachedMaxPages(): boolean {
    const { project, productFamily } = this.editorStore;
    const pagesTo = project!.globalParameters.pagesSettings?.pagesTo;
    return !pagesTo || this.numberOfPages + productFamily!.pagesPerSlide > pagesTo;
  }

  /** -1 for a slot that is not in the presentation. */
  getImageSlotIndex(slot: ImageSlot): number {
    return this.imageSlots.indexOf(slot);
  }

  getImageSlotById(id: string): ImageSlot | undefined {
    return this.imageSlots.find((slot) => slot.id === id);
  }

  getSlideById(id: string): Slide | undefined {
    return this.slides.find((slide) => slide.id === id);
  }

  getSlideByComponentId(componentId: string): Slide | undefined {
    return this.slides.find(({ components }) => components.some(({ id }) => id === componentId));
  }

  /** In how many slots of the slides a photo is shown. */
  getNumberOfPhotosByUuid(uuid: string | null | undefined): number {
    return uuid ? this.imageSlotsWithSource.filter(({ source }) => source!.id === uuid).length : 0;
  }

  /** Takes out the slides that the chosen photos don't need. The last one stays. */
  autoSetPagesFromInitialPhotoSelection(): void {
    const { project, dependencies } = this.editorStore;
    const photoCount = dependencies.photoStore.selection.selectedPhotoIds.length;
    // A lone spread between two end papers has a single page, and the last spread's photos lie on the other one.
    const pagesFrom = Math.max(project!.globalParameters.pagesSettings?.pagesFrom ?? 0, 2);
    const isLongEnough = (slideCount: number) => this.getNumberOfPages(slideCount) >= pagesFrom;
    this.setSlides(takeNeededSlides(this.slides, photoCount, isLongEnough));
  }

  /** Puts the chosen photos into the project, once the important parts of each are known. Then none is chosen. */
  readonly updateSlidesForNewPhotoSelection = flow(function* (this: Presentation, isSmart: boolean) {
    const { editorStore } = this;
    const { photoStore } = editorStore.dependencies;
    const photoIds = new Set(photoStore.selection.selectedPhotoIds);
    for (const id of photoIds) editorStore.projectPhotos.add(id);
    const photos = [...photoIds].flatMap((id) => photoStore.sync.syncedPhotos.get(id) ?? []);
    editorStore.openProjectProgressText = t('editor:openProjectProgressText.text.framing');
    yield* wait(
      editorStore.services.photoAnalyser.findImportantBoundingBoxesInPhoto(
        photos.filter(({ importantBoundingBoxes }) => importantBoundingBoxes.length === 0),
        (...found) => editorStore.dependencies.storeImportantBoundingBoxes(...found),
      ),
    );
    if (editorStore.isProductType(ProductType.PRINTS)) this.addNewSlidesForSelection();
    else if (isSmart) this.refreshSlotsSource();
    else this.fillEmptyImageSlotsForSelection();
    photoStore.selection.dispose();
  });

  /** A print for each photo, in the style that the new ones are ordered in. */
  addNewSlidesForSelection(): void {
    const { selectedPhotoIds } = this.editorStore.dependencies.photoStore.selection;
    const prints = selectedPhotoIds.map((id) => this.createSlideFromPhoto(id));
    this.setSlides([...this.slides, ...prints]);
    // Which say the style and the size.
    this.syncSlidesWithParameters();
    (this.hasStyledPrints ? layOutPrints : fitPrints)(prints, this.getSegments());
  }

  fillEmptyImageSlotsForSelection(): void {
    const { selectedPhotoIds } = this.editorStore.dependencies.photoStore.selection;
    this.emptyImageSlots.slice(0, selectedPhotoIds.length).forEach((slot, index) => {
      const photoId = selectedPhotoIds[index]!;
      this.editorStore.projectPhotos.add(photoId);
      slot.updateSource(photoId, false, 0);
    });
  }

  /** Crops all photos anew, around the parts that are important by now. */
  refreshSlotsSource(): void {
    for (const slot of this.imageSlotsWithSource) if (slot.photo) slot.updateSource(slot.photo.id);
  }

  /** In the slot that `projectPhotos` names as selected. The new photo stands upright, however the old one was turned. */
  replacePhoto(photoId: string): void {
    const { projectPhotos, dependencies } = this.editorStore;
    const slot = this.selectedImageSlot;
    const oldUuid = slot?.source?.id;
    if (!slot || (oldUuid && oldUuid === projectPhotos.getUuid(photoId))) return;
    if (!dependencies.photoStore.sync.syncedPhotos.has(photoId)) return;
    projectPhotos.add(photoId);
    this.placePhoto(slot, photoId, 0);
    if (oldUuid && !this.getNumberOfPhotosByUuid(oldUuid)) projectPhotos.deleteByUuid(oldUuid);
  }

  /** With new uuids: under the old ones the lab may hold the photos as they were. */
  cropReshapedPhotos(): void {
    const { projectPhotos } = this.editorStore;
    const slots = this.reshapedImageSlots;
    if (!slots.length) return;
    const photoIds = slots.map(({ source }) => projectPhotos.getId(source!.id)!);
    for (const id of new Set(photoIds)) {
      projectPhotos.deleteById(id);
      projectPhotos.add(id);
    }
    slots.forEach((slot, index) => this.placePhoto(slot, photoIds[index]!));
    this.markAsModified();
  }

  /** On a print by its style, where that says how the photo lies. */
  private placePhoto(slot: ImageSlot, photoId: string, quarterTurns?: number): void {
    const { projectPhotos, imageEditor } = this.editorStore;
    const slotIndex = this.getImageSlotIndex(slot);
    const print = this.hasStyledPrints && this.getSlideByComponentId(slot.id);
    if (print) {
      putPhotoOnPrint(print, photoId);
      layOutPrints([print], this.getSegments());
    } else {
      slot.updateSource(photoId, false, quarterTurns);
    }
    const isSelected = slotIndex === projectPhotos.selectedImageSlotIndex;
    const newSlot = this.imageSlots[slotIndex];
    if (isSelected && imageEditor.isImageEditorInUse && newSlot?.photo) imageEditor.init(newSlot);
  }

  /** After a quarter turn of its photo. Only a print that shows the whole photo takes its new shape. */
  fitPrintToPhoto(slotId: string): void {
    const print = this.hasStyledPrints && this.getSlideByComponentId(slotId);
    if (!print) return;
    const segments = this.getSegments();
    if (showsWholePhoto(print, segments)) layOutPrints([print], segments);
  }

  createSlideFromPhoto(photoId: string): Slide {
    return createPrint(this.editorStore, photoId);
  }

  /**
   * Photos keep the way they were turned. Does nothing when one of them is gone from the device: it could not be placed
   * again.
   */
  swapImageSlotsSources(from: ImageSlot, to: ImageSlot): void {
    const [photo, otherPhoto] = [from.photo, to.photo];
    if (!photo || (to.source && !otherPhoto)) return;
    const otherTurns = to.imageRotated;
    to.updateSource(photo.id, false, from.imageRotated);
    if (otherPhoto) from.updateSource(otherPhoto.id, false, otherTurns);
    else from.clearSource();
  }

  /** The slots are looked at a moment later: photos tend to disappear by the dozen. */
  removeDevicePhotoAndClearAllUnreachable(uuid: string): void {
    this.editorStore.projectPhotos.deleteByUuid(uuid);
    clearTimeout(this.clearingTimer);
    this.clearingTimer = setTimeout(() => this.clearFromUnreachablePhotos(), clearingDelay);
  }

  /** Prints go with their last photo. Photos of the theme are not the device's, so they can always be reached. */
  clearFromUnreachablePhotos(): void {
    const { projectPhotos } = this.editorStore;
    const unreachable = new Set(
      this.imageSlots.filter(({ hasCustomerPhoto, source }) => hasCustomerPhoto && !projectPhotos.getId(source!.id)),
    );
    if (!unreachable.size) return;
    const changed = new Set(this.slides.filter(({ imageSlots }) => imageSlots.some((slot) => unreachable.has(slot))));
    for (const slot of unreachable) slot.clearSource();
    if (this.editorStore.isProductType(ProductType.PRINTS)) {
      this.setSlides(this.slides.filter((slide) => !changed.has(slide) || slide.customerPhotoCount > 0));
    }
    toast.show({ type: 'error', text1: t('editor:unreachablePhotosError.text') });
  }

  /** The copy has none of the customer's photos and texts. */
  duplicateSlideAtIndex(index: number): void {
    const slide = this.slides[index];
    if (!slide) return;
    const copy = slide.clone();
    if (!this.validateIfCanAddSlide(copy)) return;
    if (slide.workspace?.areFirstAndLastPageNotEditable) {
      if (index === 1) layOutFormerEndPaper(copy, 'left');
      if (index === this.slides.length - 1) layOutFormerEndPaper(slide, 'right');
    }
    this.setSlides([...this.slides.slice(0, index + 1), copy, ...this.slides.slice(index + 1)]);
  }

  /** Whether the slide was deleted. */
  deleteSlideById(id: string, force = false): boolean {
    const slide = this.getSlideById(id);
    if (!slide) {
      this.editorStore.services.errorTracking.logWarning('Trying to delete non-existing slide');
      return false;
    }
    if (!force && !this.validateIfCanDeleteSlide(slide)) return false;
    this.setSlides(this.slides.filter((other) => other !== slide));
    return true;
  }

  validateIfCanAddSlide(slide: Slide): boolean {
    return canAddSlide(this, slide);
  }

  validateIfCanDeleteSlide(slide: Slide): boolean {
    return canDeleteSlide(this, slide);
  }

  /** The slides take the places from `start` on; those from `end` on stay. A negative end counts from the back. */
  updateSlidesOrder(slides: readonly Slide[], start: number, end: number): void {
    this.setSlides([...this.slides.slice(0, start), ...slides, ...this.slides.slice(end)]);
    this.updateSlideIndices();
  }

  /** Each combination of attributes holds its own slides and no others; new ones are ordered once. */
  syncSlidesWithParameters(): void {
    const slideRefs = new Map(
      this.editorStore.project!.parameterSets.map((parameters) => [parameters, new Map<string, number>()]),
    );
    for (const { id, parameters } of this.slides) {
      slideRefs.get(parameters)?.set(id, parameters.slideRefs.get(id) ?? 1);
    }
    for (const [parameters, refs] of slideRefs) parameters.slideRefs = refs;
  }

  updateSlideIndices(): void {
    this.slides.forEach((slide, index) => slide.updateIndex(index));
  }

  addCalendarEvent({ text, year, month, day, decoratorColor, type }: CalendarEventFields): void {
    const event = Object.assign(new UserCelebrationData(), { text, year, month, day, decoratorColor, type });
    this.calendarEvents = [...this.calendarEvents, new CalendarEvent(event, true)];
  }

  deleteCalendarEvent(event: CalendarEvent): void {
    this.calendarEvents = this.calendarEvents.filter((other) => other !== event);
  }

  /** Prints whose style says where the photo lies. On others the theme does. */
  private get hasStyledPrints(): boolean {
    const { project } = this.editorStore;
    return this.editorStore.isProductType(ProductType.PRINTS) && !project!.projectSave?.slideTemplate;
  }

  /** The same slides in the same order are no change. */
  private setSlides(slides: readonly Slide[]): void {
    if (!compareShallow(this.slides, slides)) this.keepSelectedImageSlot(() => (this.slides = slides));
  }

  /** The one that `projectPhotos` names as selected. */
  private get selectedImageSlot(): ImageSlot | undefined {
    return this.imageSlots[this.editorStore.projectPhotos.selectedImageSlotIndex ?? -1];
  }

  /** Others may come or go before it. */
  private keepSelectedImageSlot(change: () => void): void {
    const id = this.selectedImageSlot?.id;
    change();
    if (id === undefined) return;
    const index = this.imageSlots.findIndex((slot) => slot.id === id);
    this.editorStore.projectPhotos.setSelectedImageSlotIndex(index < 0 ? null : index);
  }

  private getNumberOfPages(slideCount: number): number {
    const { productFamily, project } = this.editorStore;
    return PresentationUtil.getNumberOfPagesFromSlidesNumber(slideCount, productFamily!, project!.globalParameters);
  }

  private renumberSlides(): void {
    this.syncSlidesWithParameters();
    this.updateSlideIndices();
  }

  private storeLocally(): void {
    this.editorStore.dependencies.myProjectsStore.storeProjectLocally(this.getSegments());
  }

  private getSegments(): EditorSegments {
    const { productFamily, product, project } = this.editorStore;
    return getSegments({ productFamily, product, project, presentation: this });
  }
}
