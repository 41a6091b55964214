import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import type { PhotoCollageInputPhoto } from './PhotoCollageTreeNode';

/** As the fit collages, with square cells for the photos that are marked for one. */
export class GenerateSquarePhotoCollageStrategy extends GenerateFitPhotoCollageStrategy {
  override readonly squaresPhotos = true;

  protected override getPhotoAspectRatio(photo: PhotoCollageInputPhoto, padding: number): number {
    return photo.applySquareSizeToFinalPhoto ? 1 : super.getPhotoAspectRatio(photo, padding);
  }
}
