import { Rect } from '@/common/Rect';
import type { DevicePhoto, SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { ImageSlotValidationStatus } from '@/editor/kinds/ImageSlotValidationStatus';
import type { PagePosition } from '@/editor/kinds/PagePosition';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import type { Workspace } from '@/editor/project/Workspace';
import { notBuilt } from '@/editor/util/notBuilt';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { SlideImageSource } from './SlideImageSource';

export interface ImageSlotHost {
  readonly projectPhotos: Pick<ProjectPhotos, 'getId' | 'getUuid'>;
  readonly dependencies: { readonly photoStore: SyncedPhotosSource };
}

/** A photo slot of a slide, or one image of its background. */
export class ImageSlot {
  id = '';
  readonly type = SlideComponentType.IMAGE_SLOT;
  /** In fractions of the slide. */
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  /** In degrees. */
  rotation = 0;
  /** The visible part, in fractions of the photo after its quarter turns. */
  imageRect = Rect.create({ x: 0, y: 0, width: 1, height: 1 });
  /** Quarter turns of the photo, clockwise, 0 to 3. */
  imageRotated = 0;
  isAlwaysOnTop = false;
  isFlippedHorizontally = false;
  /** As "#" and six upper-case digits. */
  backgroundColor: string | null = null;
  opacity = 1;
  readonly page: PagePosition = 'full';

  constructor(
    readonly editorStore: ImageSlotHost,
    readonly workspace: Workspace | null = null,
    _originalJson?: EditableImageData,
  ) {}

  get source(): SlideImageSource | null {
    return notBuilt();
  }

  /** Undefined for a photo that the device doesn't have any more. */
  get photo(): DevicePhoto | null | undefined {
    return notBuilt();
  }

  get photoDPI(): number {
    return notBuilt();
  }

  get validationStatus(): ImageSlotValidationStatus {
    return notBuilt();
  }

  /** Width to height in millimetres. */
  get ratio(): number {
    return notBuilt();
  }

  clearSource(): void {
    notBuilt();
  }

  /** Takes a photo of the device, which `projectPhotos` must know by now. */
  updateSource(photoId: string, shouldTurnToFit = false): void {
    notBuilt(photoId, shouldTurnToFit);
  }

  updateImageRect(rect: Rect): void {
    notBuilt(rect);
  }

  updateRotation(quarterTurns: number): void {
    notBuilt(quarterTurns);
  }

  toServerJSON(): EditableImageData {
    return notBuilt();
  }
}
