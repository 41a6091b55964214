/*
 * Changes photo slots in place. A new photo first empties the slot, then sets the file, and then
 * has ContentImageSizeActions fit the crop. Frame changes keep a slot to one kind of frame and
 * then decide whether its frame opacity returns to the photo's. Setting a photo takes the slot
 * with exactly the given id, whereas cleaning, frame and mask changes may be led to the component
 * being edited on its own.
 */
import { LibraryUtil } from '@/engine/assets/LibraryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import type { RepositoryName } from '@/engine/constants/RepositoryName';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import type { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import { SM } from '@/engine/settings/SM';
import { ContentImageSizeActions } from './ContentImageSizeActions';
import { ContentImageUtil } from './ContentImageUtil';

/**
 * A slot passed as an object is changed directly; the switch to an independently edited component
 * happens for ids alone.
 */
type SlotOrId = ContentImageData | string;

/** Changes of photo slots: their photo, frame and mask. An id that no slot has changes nothing. */
export class ContentImageActions {
  static setFileData(slotId: string, photoId: string, repository: RepositoryName, appModels: EditorSegments): void {
    ContentImageActions.simpleSetFileData(slotId, photoId, repository, appModels);
  }

  /** Puts the photo in and asks for a crop that follows its subject. */
  static simpleSetFileData(
    slotId: string,
    photoId: string,
    repository: RepositoryName,
    appModels: EditorSegments,
  ): void {
    ContentImageActions.setFileDataWithoutSmartCrop(slotId, photoId, repository, appModels);
    const slot = findSlot(slotId, appModels.presentation);
    if (slot) ContentImageActions.enableSmartCrop(slot);
  }

  static setFileDataWithoutSmartCrop(
    slotId: string,
    photoId: string,
    repository: RepositoryName,
    appModels: EditorSegments,
  ): void {
    const slot = findSlot(slotId, appModels.presentation);
    if (!slot) return;
    slot.isCalledResetImageRectToFill = false;
    // The old settings must go before the new photo is fitted: a leftover quarter turn would swap
    // the photo's sides in the calculation.
    emptySlot(slot, appModels);
    slot.fileData = LibraryUtil.getFileData(photoId, repository);
    // Without an alignment the crop is centred.
    ContentImageSizeActions.resetImageRectToFill(slot, null, appModels);
  }

  /** Moves a photo to another slot with the part of it that was chosen. Each slot is a fraction of its page box. */
  static setFileDataAndPreserveImageRect(
    oldSlot: ContentImageData,
    newSlot: ContentImageData | null | undefined,
    oldPageBoxMM: SizeLike,
    newPageBoxMM: SizeLike,
    appModels: EditorSegments,
  ): void {
    if (!newSlot) return;
    // Runs before the old slot is read, so the two must be different objects, or the photo would
    // be lost here. If the old slot has no photo, the new one stays empty.
    emptySlot(newSlot, appModels);
    const { fileData, imageRect } = oldSlot;
    if (!fileData) return;
    // A new object, so that the slots do not share their file data.
    newSlot.fileData = new FileData(fileData.id, fileData.repository);
    RectUtil.copyFrom(newSlot.imageRect, imageRect);
    // The copied crop still has the old slot's shape. Both sizes are in millimetres because the
    // fractions refer to different pages: 0.5 of a page 100 wide is 50, and of one 150 wide is 75.
    ContentImageSizeActions.updateImageRectAfterCompChangedSize(
      newSlot,
      ComponentDataUtil.getComponentRectMM(oldSlot, oldPageBoxMM),
      ComponentDataUtil.getComponentRectMM(newSlot, newPageBoxMM),
      appModels,
    );
  }

  static enableSmartCrop(slot: ContentImageData): void {
    // Switches the wish on and leaves an earlier one standing when the setting is off.
    if (SM.settings.enableSmartCropInContentImage) slot.shouldSmartCrop = true;
  }

  /** Frame, mask, opacity and the wish for a smart crop stay. */
  static cleanImage(slotId: string, appModels: EditorSegments): void {
    const slot = findEditedSlot(slotId, appModels.presentation);
    if (slot) emptySlot(slot, appModels);
  }

  /**
   * The photo stays, but its settings go back to their defaults and its crop is fitted again.
   */
  static cleanImageWithoutFileData(slotId: string, appModels: EditorSegments): void {
    const slot = findEditedSlot(slotId, appModels.presentation);
    if (slot) resetPhotoSettings(slot, appModels);
  }

  /** A frame that the catalogue lacks still takes the simple frame away. */
  static setBitmapFrameWithoutSideEffects(
    slotOrId: SlotOrId,
    frameId: string | null | undefined,
    { presentation }: EditorSegments,
  ): void {
    const slot = findEditedSlot(slotOrId, presentation);
    if (!slot) return;
    const frame = frameId ? SM.assets.getFrameById(frameId) : undefined;
    // For an unknown or missing id this is skipped, and a bitmap frame already on the slot stays.
    if (frame) {
      slot.bitmapFrameId = frame.id;
      ContentImageActions.fillFrameAssetParams(slot, frame);
    }
    slot.simpleFrame = new SimpleFrameData();
    // Has to come last, since it looks at both frame fields to see whether the slot still has a
    // frame.
    ContentImageActions.restoreFrameOpacityIfNeeded(slot);
  }

  static setSimpleFrameWithoutSideEffects(
    slotOrId: SlotOrId,
    { color, sizeInMM }: Partial<Pick<SimpleFrameData, 'color' | 'sizeInMM'>>,
    { presentation }: EditorSegments,
  ): void {
    const slot = findEditedSlot(slotOrId, presentation);
    if (!slot) return;
    ContentImageActions.clearBitmapFrame(slot);
    // Keeps an existing simple frame, so that colour and size can be set in separate calls.
    slot.simpleFrame ??= new SimpleFrameData();
    // Compared with undefined and not by truthiness, because 0 is a valid colour, and a size of 0
    // takes the frame away.
    if (color !== undefined) slot.simpleFrame.color = color;
    if (sizeInMM === undefined) return;
    slot.simpleFrame.sizeInMM = sizeInMM;
    ContentImageActions.restoreFrameOpacityIfNeeded(slot);
  }

  static setMaskToCompWithoutSideEffects(
    slotOrId: SlotOrId,
    maskId: string | null | undefined,
    { presentation }: EditorSegments,
  ): void {
    const slot = findEditedSlot(slotOrId, presentation);
    const mask = maskId ? SM.assets.mask.getByKey(maskId) : undefined;
    // An unknown or missing mask leaves the present one in place; clearFrameAndMask is what
    // removes it.
    if (slot && mask) slot.maskId = mask.id;
  }

  static clearFrameAndMask(slotId: string, presentation: PresentationModel): void {
    const slot = findEditedSlot(slotId, presentation);
    if (!slot) return;
    ContentImageActions.clearBothFrames(slot);
    slot.maskId = '';
  }

  static clearBothFrames(slot: ContentImageData): void {
    slot.simpleFrame = new SimpleFrameData();
    ContentImageActions.clearBitmapFrame(slot);
    ContentImageActions.restoreFrameOpacityIfNeeded(slot);
  }

  /**
   * The id and the measurements belong together, so they are cleared together. Opacity is left to
   * the caller, because a simple frame may follow.
   */
  static clearBitmapFrame(slot: ContentImageData): void {
    slot.bitmapFrameId = '';
    slot.frameAssetX = null;
    slot.frameAssetY = null;
    slot.frameAssetWidth = null;
    slot.frameAssetHeight = null;
    slot.frameAssetDiagonalRatio = null;
  }

  /**
   * Copies the catalogue's measurements into the slot but not the frame's id, which the caller has
   * to set along with them.
   */
  static fillFrameAssetParams(slot: ContentImageData, frame: FrameAssetData): void {
    slot.frameAssetX = frame.x;
    slot.frameAssetY = frame.y;
    slot.frameAssetWidth = frame.width;
    slot.frameAssetHeight = frame.height;
    slot.frameAssetDiagonalRatio = frame.frameToSlideDiagonalRatio;
  }

  /** The next frame starts as opaque as its photo. */
  static restoreFrameOpacityIfNeeded(slot: ContentImageData): void {
    // A slot with a frame keeps its frame opacity, so this can be called after any frame change.
    if (!ContentImageUtil.doesContentImageHaveFrame(slot)) slot.frameOpacity = slot.opacity;
  }
}

/**
 * The cast is not checked at run time: the id must be that of a photo slot.
 */
function findSlot(slotId: string, presentation: PresentationModel): ContentImageData | undefined {
  return presentation.getCompData(slotId) as ContentImageData | undefined;
}

/** While one component is edited on its own, changes go to that one. */
function findEditedSlot(slotOrId: SlotOrId, presentation: PresentationModel): ContentImageData | undefined {
  if (typeof slotOrId !== 'string') return slotOrId;
  return presentation.getCompByIdOrOverwriteIfIndependentlyEditedExist(slotOrId, presentation) as
    | ContentImageData
    | undefined;
}

function emptySlot(slot: ContentImageData, appModels: EditorSegments): void {
  resetPhotoSettings(slot, appModels);
  slot.fileData = null;
  // Must follow the reset, which writes the crop itself: fitted to the old photo, or empty if
  // there was none.
  RectUtil.copyFrom(slot.imageRect, { x: 0, y: 0, width: 1, height: 1 });
}

/** Prints also get their place back: on them the reset lays out the slot. */
function resetPhotoSettings(slot: ContentImageData, appModels: EditorSegments): void {
  slot.brightness = 0;
  slot.contrast = 0;
  slot.saturation = 0;
  slot.orientation = 0;
  slot.imageRotated = 0;
  slot.imageFlippedHorizontally = false;
  slot.filterName = '';
  // Comes last because the fitting reads imageRotated, which has to be 0 by then.
  ContentImageSizeActions.resetImageToFillComp(slot, appModels);
}
