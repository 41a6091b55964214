import { makeAutoObservable, observableRef } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState } from '@/common/LoadingState';
import { Rect, type RectRecord } from '@/common/Rect';
import { Corner } from '@/editor/kinds/Corner';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { Insets } from '@/editor/kinds/Insets';
import type { Presentation } from '@/editor/presentation/Presentation';
import { DimensionSize } from '@/editor/util/DimensionSize';
import { ImageEditorConstants } from '@/editor/util/ImageEditorConstants';
import { ImageEditorUtil } from '@/editor/util/ImageEditorUtil';
import { RectUtil } from '@/editor/util/RectUtil';
import { SizeUtil } from '@/editor/util/SizeUtil';
import { UnitsUtil } from '@/editor/util/UnitsUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { getFrameSize } from '@/platform/appFrame';
import type { AppServices } from '@/services/AppServices';
import { type CropLayout, movePhoto, resizeCrop, showMiddle, showPart } from './cropGeometry';

export interface ImageEditorHost {
  readonly services: Pick<AppServices, 'analytics'>;
  readonly presentation: Pick<Presentation, 'fitPrintToPhoto'> | null;
}

/** The photo slot whose crop is edited. */
export interface EditedImageSlot {
  readonly id: string;
  readonly photo: DevicePhoto | null | undefined;
  readonly imageRect: Rect;
  readonly imageRotated: number;
  readonly isFlippedHorizontally: boolean;
  updateImageRect(rect: Rect): void;
  updateRotation(quarterTurns: number): void;
  clearSource(): void;
}

/** Moves a view to its place, over a short while when `animated` is set. */
export type PlaceView = (rect: RectRecord, animated?: boolean) => void;

/** The lines over the crop that help to align the photo. */
export interface CropperGridHandle {
  show(): void;
  hide(): void;
}

const noRect: RectRecord = { x: 0, y: 0, width: 0, height: 0 };
const wholePhoto: RectRecord = { x: 0, y: 0, width: 1, height: 1 };
/** Between the end of a pan and the refit, in milliseconds. */
const refitDelay = 300;

/**
 * The tool that crops and turns the photo of one slot. Its rectangles are in points of the view that shows them, which
 * begins at `LEFT` and `TOP` of the screen. The views are told of each new place and don't render for it.
 */
export class ImageEditor {
  imageSlot: EditedImageSlot | null = null;
  insets: Insets | null = null;
  /** Also after a change that was taken back by hand. */
  isImageEdited = false;
  /** Quarter turns, clockwise. */
  imageRotation = 0;
  /** The whole photo after its quarter turns. */
  imageComponentRect = noRect;
  cropperViewRect = noRect;
  /** The crop, counted from the photo's top-left corner. */
  cropperRect = noRect;
  /** The crop keeps it whatever is done to the photo. */
  cropperRatio = 1;
  viewRect = noRect;
  imageEditorInitializationLoadingState: LoadingState = LoadingState.LOADING;

  // Of the current pan.
  selectedCorner: Corner = Corner.NONE;
  panStartImageRect = noRect;
  panStartCropperRect = noRect;
  panStartViewCropperRect = noRect;
  distanceFromCenter: SizeLike = { width: 0, height: 0 };
  scale = 1;

  updateCropper: PlaceView | null = null;
  updateImage: PlaceView | null = null;
  cropperGrid?: CropperGridHandle;

  private isPanning = false;
  private refit: ReturnType<typeof setTimeout> | undefined;

  constructor(readonly editorStore: ImageEditorHost) {
    makeAutoObservable<this, 'isPanning' | 'refit' | 'panStartLayout' | 'logEvent'>(
      this,
      {
        editorStore: false,
        cropperGrid: false,
        isPanning: false,
        refit: false,
        panStartLayout: false,
        logEvent: false,
        imageSlot: observableRef,
        insets: observableRef,
        imageComponentRect: observableRef,
        cropperViewRect: observableRef,
        cropperRect: observableRef,
        viewRect: observableRef,
        panStartImageRect: observableRef,
        panStartCropperRect: observableRef,
        panStartViewCropperRect: observableRef,
        distanceFromCenter: observableRef,
        updateCropper: observableRef,
        updateImage: observableRef,
      },
      { autoBind: true },
    );
  }

  get isImageEditorInUse(): boolean {
    return this.imageSlot !== null;
  }

  get photoUri(): string | undefined {
    return this.imageSlot?.photo?.uri;
  }

  /** The insets can be left out once they were given. */
  init(slot: EditedImageSlot, insets: Insets | null = this.insets): void {
    if (!insets) throw new Error('Insets are not set');
    if (!slot.photo) throw new Error('The image slot has no photo');
    this.endMovement();
    this.insets = insets;
    this.imageSlot = slot;
    this.scale = 1;
    this.imageRotation = slot.imageRotated;

    this.measureView(insets);
    const { imageRect } = slot;
    const part = imageRect.width > 0 && imageRect.height > 0 ? imageRect : wholePhoto;
    this.cropperRatio = SizeUtil.w2h(ImageEditorUtil.getCropperSize(slot.photo, part, this.imageRotation));
    this.place(showPart(part, this.cropperRatio, this.viewRect));
    this.imageEditorInitializationLoadingState = LoadingState.DONE;
    this.updateUI(true);
    this.isImageEdited = false;
  }

  setup(updateImage: PlaceView): void {
    this.updateImage = updateImage;
  }

  setupUpdateCropper(updateCropper: PlaceView, grid: CropperGridHandle): void {
    this.updateCropper = updateCropper;
    this.cropperGrid = grid;
  }

  updateUI(animated = false): void {
    this.updateCropper?.(this.cropperViewRect, animated);
    this.updateImage?.(this.imageComponentRect, animated);
    this.isImageEdited = true;
  }

  /** The touch counts from the top-left corner of the app's frame. Two fingers and a wheel grab no corner. */
  onPanStart(
    { absoluteX, absoluteY }: { readonly absoluteX: number; readonly absoluteY: number },
    canGrabCorner = true,
  ): void {
    this.endMovement();
    this.isPanning = true;
    this.logEvent('Move started', { rotation: this.imageRotation });
    const touch = { x: absoluteX - ImageEditorConstants.LEFT, y: absoluteY - ImageEditorConstants.TOP };
    const { x, y } = this.cropperViewRect;
    this.selectedCorner = canGrabCorner
      ? ImageEditorUtil.getSelectedCorner({ x: touch.x - x, y: touch.y - y }, this.cropperRect)
      : Corner.NONE;
    this.panStartCropperRect = this.cropperRect;
    this.panStartImageRect = this.imageComponentRect;
    this.panStartViewCropperRect = this.cropperViewRect;
    const center = RectUtil.centerPoint(this.panStartImageRect);
    this.distanceFromCenter = { width: touch.x - center.x, height: touch.y - center.y };
    this.scale = 1;
    this.cropperGrid?.show();
  }

  /** Counted from the start of the pan. */
  onPanUpdate({ translationX, translationY }: { readonly translationX: number; readonly translationY: number }): void {
    if (!this.isPanning) return;
    if (this.selectedCorner === Corner.NONE) this.moveAndScale(translationX, translationY);
    else this.resize(translationX, translationY);
  }

  onPanEnd(): void {
    this.logEvent('Move ended', { rotation: this.imageRotation });
    this.cropperGrid?.hide();
    if (!this.isPanning) return;
    this.endMovement();
    this.refit = setTimeout(() => this.zoomCropper(), refitDelay);
  }

  onZoomStart(): void {
    this.logEvent('Pinch started', { rotation: this.imageRotation });
  }

  /** Seen with the next update of the pan. */
  onPinchUpdate({ scale }: { readonly scale: number }): void {
    if (this.selectedCorner === Corner.NONE) this.scale = scale;
  }

  onZoomEnd(): void {
    this.logEvent('Pinch ended', { rotation: this.imageRotation });
  }

  moveAndScale(translationX: number, translationY: number): void {
    const { scale, distanceFromCenter } = this;
    const translation = { x: translationX, y: translationY };
    this.place(movePhoto(this.panStartLayout, { translation, scale, distanceFromCenter }));
    this.updateUI();
  }

  resize(translationX: number, translationY: number): void {
    this.place(resizeCrop(this.panStartLayout, this.selectedCorner, { x: translationX, y: translationY }));
    this.updateCropper?.(this.cropperViewRect);
  }

  /** Enlarges what a dragged corner has left to the full frame. */
  zoomCropper(): void {
    const part = UnitsUtil.pxToRelative({ ...this.cropperRect }, this.imageComponentRect);
    this.place(showPart(part, this.cropperRatio, this.viewRect));
    this.updateUI(true);
  }

  resetView(): void {
    this.endMovement();
    this.place(showMiddle(this.imageComponentRect, this.cropperRatio, this.viewRect));
    this.updateUI(true);
  }

  rotateImage(): void {
    this.turnTo((this.imageRotation + 1) % 4);
  }

  /** To the middle of the upright photo, not to the crop that the slot has. */
  resetChanges(): void {
    this.turnTo(0);
    this.isImageEdited = false;
  }

  onApply(): void {
    this.endMovement();
    const { imageSlot, imageRotation } = this;
    if (!imageSlot) return;
    const isOddTurn = (imageRotation - imageSlot.imageRotated) % 2 !== 0;
    const part = UnitsUtil.pxToRelative({ ...this.cropperRect }, this.imageComponentRect);
    imageSlot.updateImageRect(Rect.create(part));
    imageSlot.updateRotation(imageRotation);
    if (isOddTurn) this.editorStore.presentation?.fitPrintToPhoto(imageSlot.id);
  }

  removePhoto(): void {
    this.imageSlot?.clearSource();
  }

  private turnTo(rotation: number): void {
    this.logEvent('Image reset changes', { fromRotation: this.imageRotation, toRotation: rotation }, [
      AnalyticsEventTag.BUTTON_PRESSED,
    ]);
    const isOddTurn = (rotation - this.imageRotation) % 2 !== 0;
    if (isOddTurn) this.imageComponentRect = SizeUtil.invert({ ...this.imageComponentRect });
    this.imageRotation = rotation;
    this.resetView();
  }

  /** The window was resized or turned: the same part of the photo moves to its new place. */
  fitToFrame(): void {
    if (!this.insets) return;
    const { isImageEdited } = this;
    this.endMovement();
    this.measureView(this.insets);
    this.zoomCropper();
    this.isImageEdited = isImageEdited;
  }

  private measureView({ top, bottom }: Insets): void {
    const { HEADER_HEIGHT, VIEW_RECT_MARGIN } = DimensionSize;
    const frame = getFrameSize();
    const bars = HEADER_HEIGHT + top + ImageEditorUtil.getImageEditorBottomBarHeight({ top, bottom });
    this.viewRect = {
      x: 0,
      y: 0,
      width: frame.width - 2 * VIEW_RECT_MARGIN,
      height: frame.height - bars - 2 * VIEW_RECT_MARGIN,
    };
  }

  /** A finger may still be down. What it does from here on would start from a layout that is gone. */
  private endMovement(): void {
    this.isPanning = false;
    clearTimeout(this.refit);
  }

  private place({ photo, crop, frame }: CropLayout): void {
    this.imageComponentRect = photo;
    this.cropperRect = crop;
    this.cropperViewRect = frame;
  }

  private get panStartLayout(): CropLayout {
    return { photo: this.panStartImageRect, crop: this.panStartCropperRect, frame: this.panStartViewCropperRect };
  }

  private logEvent(name: string, extra: Record<string, number>, firstTags: readonly AnalyticsEventTag[] = []): void {
    const tags = [...firstTags, AnalyticsEventTag.EDITOR, AnalyticsEventTag.IMAGE_EDITOR];
    const imageSlotId = this.imageSlot?.id;
    this.editorStore.services.analytics.logEvent(AnalyticsEventType.EVENT, tags, name, { imageSlotId, ...extra });
  }
}
