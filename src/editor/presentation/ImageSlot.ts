import { observable, runInAction } from 'mobx';
import { isRecord } from '@/common/isRecord';
import { Rect, type RectRecord } from '@/common/Rect';
import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { DevicePhoto, SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import { ImageSlotValidationStatus } from '@/editor/kinds/ImageSlotValidationStatus';
import type { PagePosition } from '@/editor/kinds/PagePosition';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import type { Workspace } from '@/editor/project/Workspace';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { ColorUtil } from '@/editor/util/ColorUtil';
import { SlideComponentUtil } from '@/editor/util/SlideComponentUtil';
import { AFRect } from '@/engine/base/AFRect';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import { FileData } from '@/engine/model/project/FileData';
import { randomUUID } from '@/platform/randomUUID';
import { getPlaceOnPage } from './getPlaceOnPage';
import { leaveRoomAtEdges } from './leaveRoomAtEdges';
import { SlideImageSource } from './SlideImageSource';
import { SmartCropper, wholePhoto } from './SmartCropper';

export interface ImageSlotHost {
  readonly productFamily: Pick<ProductFamily, 'getAttributesByIds'> | null;
  readonly projectPhotos: Pick<ProjectPhotos, 'getId' | 'getUuid'>;
  readonly dependencies: { readonly photoStore: SyncedPhotosSource };
}

/** What the customer changes about a slot. */
interface ShownPhoto {
  readonly source: SlideImageSource | null;
  readonly imageRect: Rect;
  readonly imageRotated: number;
}

/** In fractions of the photo: less is rounding. */
const sameCrop = 0.001;

const emptySlot: ShownPhoto = { source: null, imageRect: wholePhoto, imageRotated: 0 };

/** A photo slot of a slide, or one image of its background. */
export class ImageSlot {
  id: string;
  readonly type = SlideComponentType.IMAGE_SLOT;
  /** In fractions of the slide. */
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  /** In degrees. */
  readonly rotation: number = 0;
  readonly isAlwaysOnTop: boolean = false;
  readonly isFlippedHorizontally: boolean = false;
  /** As "#" and six upper-case digits. */
  backgroundColor: string | null = null;
  readonly opacity: number = 1;
  readonly page: PagePosition;
  private readonly originalJson: EditableImageData;
  /** As long as the slot lives: after a change of the border its crop is still that of the old one. */
  private readonly goesRoundEdges: boolean;
  // A project has up to a thousand slots, built anew after every step of the engine. One observable value for each takes
  // a tenth of the time that observable fields would.
  private readonly shown = observable.box<ShownPhoto>(emptySlot, { deep: false });

  constructor(
    readonly editorStore: ImageSlotHost,
    readonly workspace: Workspace | null = null,
    originalJson?: EditableImageData,
    /** The format of its slide. */
    private readonly workspacePage: WorkspacePage | null = workspace?.pages[0] ?? null,
  ) {
    this.originalJson = originalJson ?? new ContentImageData();
    this.id = originalJson?.id ?? randomUUID();
    if (originalJson) {
      const { fileData, imageRect, imageRotated, backgroundColor } = originalJson;
      // A damaged one would let the project open, and never be written again.
      const source = isRecord(fileData) ? new SlideImageSource(fileData) : null;
      this.show({ source, imageRect: Rect.create(imageRect), imageRotated });
      this.x = originalJson.x;
      this.y = originalJson.y;
      this.width = originalJson.width;
      this.height = originalJson.height;
      this.rotation = originalJson.rotation;
      this.isAlwaysOnTop = originalJson.transform?.isAlwaysOnTop ?? false;
      this.isFlippedHorizontally = originalJson.imageFlippedHorizontally;
      this.backgroundColor = backgroundColor === null ? null : ColorUtil.decimalToHex(backgroundColor);
      this.opacity = originalJson.opacity;
    }
    const [border] = editorStore.productFamily?.getAttributesByIds([AttributeId.BORDER]) ?? [];
    this.goesRoundEdges =
      this.originalJson.type !== SlideCompType.EDITABLE_IMAGE &&
      border?.selectedValueId === AttributeId.border.value.NATURAL;
    this.page = SlideComponentUtil.getPagePosition(workspacePage?.splitType ?? WorkspaceSplit.JOINED, this);
  }

  /** Null for an empty slot. */
  get source(): SlideImageSource | null {
    return this.shown.get().source;
  }

  /** The visible part, in fractions of the photo after its quarter turns. */
  get imageRect(): Rect {
    return this.shown.get().imageRect;
  }
  set imageRect(imageRect: Rect) {
    this.show({ imageRect: this.fitCrop(imageRect) });
  }

  /** Not by hand. */
  get isCroppedByApp(): boolean {
    const { photo, imageRect } = this;
    const best = photo && SmartCropper.findBestCrop(photo, this);
    if (!best) return false;
    const { x, y, width, height } = this.fitCrop(best);
    const changes = [x - imageRect.x, y - imageRect.y, width - imageRect.width, height - imageRect.height];
    return changes.every((change) => Math.abs(change) < sameCrop);
  }

  /** Quarter turns of the photo, clockwise, 0 to 3. */
  get imageRotated(): number {
    return this.shown.get().imageRotated;
  }

  /** Undefined for a photo that the device doesn't have any more. */
  get photo(): DevicePhoto | null | undefined {
    const { projectPhotos, dependencies } = this.editorStore;
    const photoId = this.source && projectPhotos.getId(this.source.id);
    return photoId ? dependencies.photoStore.sync.syncedPhotos.get(photoId) : null;
  }

  /** A picture that belongs to the design, until the customer puts a photo in its place. */
  get hasThemePhoto(): boolean {
    return this.source?.repository === RepositoryName.THEME_PHOTO;
  }

  get hasCustomerPhoto(): boolean {
    return this.source !== null && !this.hasThemePhoto;
  }

  /** Whether its photo was deleted from this device, or never was there: projects of the cart open on every phone. */
  get isPhotoMissing(): boolean {
    return this.hasCustomerPhoto && !this.photo;
  }

  /** The photo's resolution on paper; -1 without a photo or a size. */
  get photoDPI(): number {
    const { photo, imageRect, sizeOnPaper } = this;
    if (!photo || !sizeOnPaper?.width || !sizeOnPaper.height) return -1;
    const isTurned = this.imageRotated % 2 !== 0;
    const [photoWidth, photoHeight] = isTurned ? [photo.height, photo.width] : [photo.width, photo.height];
    return Math.min(
      (imageRect.width * photoWidth) / UnitsUtil.mm2inch(sizeOnPaper.width),
      (imageRect.height * photoHeight) / UnitsUtil.mm2inch(sizeOnPaper.height),
    );
  }

  get validationStatus(): ImageSlotValidationStatus {
    if (!this.source) return ImageSlotValidationStatus.EMPTY;
    // The lab has it in the size that it needs.
    if (this.hasThemePhoto) return ImageSlotValidationStatus.OK;
    const { photoDpiError = 0, photoDpiWarning = 0 } = this.workspace ?? {};
    const { photoDPI } = this;
    if (photoDPI < photoDpiError) return ImageSlotValidationStatus.VERY_LOW_QUALITY_PHOTO;
    return photoDPI < photoDpiWarning ? ImageSlotValidationStatus.LOW_QUALITY_PHOTO : ImageSlotValidationStatus.OK;
  }

  /** Width to height on paper. */
  get ratio(): number {
    const { width, height } = this.sizeOnPaper ?? this;
    return width / height;
  }

  /** In millimetres; null where there is no page. */
  get sizeOnPaper(): SizeLike | null {
    const paper = this.workspacePage?.contentRectMM;
    if (!paper) return null;
    const { width, height } = this.placeOnPage;
    return { width: width * paper.width, height: height * paper.height };
  }

  /** In fractions of the trimmed page. */
  get placeOnPage(): ComponentFrame {
    return getPlaceOnPage(this, this.originalJson, this.workspacePage);
  }

  /** Of a slot that reaches over the page's edge, what lies on the page, in fractions of the slot. */
  get visiblePart(): RectRecord {
    const { x, y, width, height, rotation } = this.placeOnPage;
    if (rotation || !(width > 0 && height > 0)) return wholePhoto;
    const [left, top] = [Math.max(0, -x), Math.max(0, -y)];
    const [right, bottom] = [Math.max(0, x + width - 1), Math.max(0, y + height - 1)];
    return {
      x: left / width,
      y: top / height,
      width: 1 - (left + right) / width,
      height: 1 - (top + bottom) / height,
    };
  }

  /** A photo that goes on round the edges needs room for that. */
  fitCrop(crop: Rect): Rect {
    const { workspacePage, placeOnPage } = this;
    return workspacePage && this.goesRoundEdges ? leaveRoomAtEdges(crop, placeOnPage, workspacePage) : crop;
  }

  clearSource(): void {
    this.show({ source: null, imageRect: wholePhoto });
  }

  /**
   * Takes a photo of the device, which `projectPhotos` must know by now. One that is gone changes nothing. With
   * `shouldTurnToFit` a portrait photo lies down in a landscape slot, and every other one stands as it was taken.
   * Without it the photo gets `quarterTurns`; those that the slot has were made for the photo that it shows.
   */
  updateSource(photoId: string, shouldTurnToFit = false, quarterTurns = this.imageRotated): void {
    const { projectPhotos, dependencies } = this.editorStore;
    const photo = dependencies.photoStore.sync.syncedPhotos.get(photoId);
    if (!photo) return;
    const file = new FileData(projectPhotos.getUuid(photoId), RepositoryName.USER_MEDIA);
    runInAction(() => {
      const fittingTurns = photo.ratio < 1 && this.ratio > 1 ? 1 : 0;
      this.show({
        source: new SlideImageSource(file),
        imageRotated: shouldTurnToFit ? fittingTurns : quarterTurns,
      });
      SmartCropper.setBestCropForPhotoInImageSlot(photo, this);
    });
  }

  updateImageRect(rect: Rect): void {
    this.imageRect = rect;
  }

  updateRotation(quarterTurns: number): void {
    this.show({ imageRotated: quarterTurns });
  }

  toServerJSON(): EditableImageData {
    const { originalJson, imageRect, backgroundColor } = this;
    originalJson.id = this.id;
    originalJson.fileData = this.source?.toServerJSON() ?? null;
    originalJson.x = this.x;
    originalJson.y = this.y;
    originalJson.width = this.width;
    originalJson.height = this.height;
    originalJson.imageRotated = this.imageRotated;
    originalJson.imageRect = new AFRect(imageRect.x, imageRect.y, imageRect.width, imageRect.height);
    originalJson.backgroundColor = backgroundColor === null ? null : ColorUtil.hexToDecimal(backgroundColor);
    return originalJson;
  }

  private show(change: Partial<ShownPhoto>): void {
    runInAction(() => this.shown.set({ ...this.shown.get(), ...change }));
  }
}
