import { LoadingState } from '@/common/LoadingState';
import type { Rect } from '@/common/Rect';
import { Corner } from '@/editor/kinds/Corner';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { Insets } from '@/editor/kinds/Insets';
import { notBuilt } from '@/editor/util/notBuilt';
import type { RectLike } from '@/engine/base/geometryTypes';
import type { AppServices } from '@/services/AppServices';

export interface ImageEditorHost {
  readonly services: Pick<AppServices, 'analytics'>;
}

/** The photo slot whose crop is edited. */
export interface EditedImageSlot {
  readonly id: string;
  readonly photo: DevicePhoto | null | undefined;
  readonly imageRect: Rect;
  readonly imageRotated: number;
  updateImageRect(rect: Rect): void;
  updateRotation(quarterTurns: number): void;
  clearSource(): void;
}

/** Moves a view to its place, over a short while when `animated` is set. */
export type PlaceView = (rect: Readonly<RectLike>, animated?: boolean) => void;

/** The lines over the crop that help to align the photo. */
export interface CropperGridHandle {
  show(): void;
  hide(): void;
}

const noRect = (): RectLike => ({ x: 0, y: 0, width: 0, height: 0 });

/** The tool that crops and turns the photo of one slot. Its rectangles are in points of the view that shows them. */
export class ImageEditor {
  imageSlot: EditedImageSlot | null = null;
  isImageEdited = false;
  /** Quarter turns, clockwise. */
  imageRotation = 0;
  imageComponentRect = noRect();
  cropperViewRect = noRect();
  imageEditorInitializationLoadingState: LoadingState = LoadingState.LOADING;
  selectedCorner: Corner = Corner.NONE;

  constructor(readonly editorStore: ImageEditorHost) {}

  get isImageEditorInUse(): boolean {
    return this.imageSlot !== null;
  }

  get photoUri(): string | undefined {
    return this.imageSlot?.photo?.uri;
  }

  /** The insets can be left out once they were given. */
  init(slot: EditedImageSlot, insets?: Insets): void {
    notBuilt(slot, insets);
  }

  setup(updateImage: PlaceView): void {
    notBuilt(updateImage);
  }

  setupUpdateCropper(updateCropper: PlaceView, grid: CropperGridHandle): void {
    notBuilt(updateCropper, grid);
  }

  updateUI(animated = false): void {
    notBuilt(animated);
  }

  /** `x` and `y` count from the photo, the absolute ones from the app's frame. */
  onPanStart(touch: {
    readonly x: number;
    readonly y: number;
    readonly absoluteX: number;
    readonly absoluteY: number;
  }): void {
    notBuilt(touch);
  }

  onPanUpdate(movement: { readonly translationX: number; readonly translationY: number }): void {
    notBuilt(movement);
  }

  onPanEnd(): void {
    notBuilt();
  }

  onZoomStart(): void {
    notBuilt();
  }

  onPinchUpdate(pinch: { readonly scale: number }): void {
    notBuilt(pinch);
  }

  onZoomEnd(): void {
    notBuilt();
  }

  rotateImage(): void {
    notBuilt();
  }

  resetChanges(): void {
    notBuilt();
  }

  onApply(): void {
    notBuilt();
  }

  removePhoto(): void {
    notBuilt();
  }
}
