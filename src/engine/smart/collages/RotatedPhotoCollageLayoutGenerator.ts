/*
 * Turns photos into collages in which some may be square or tilted. It refuses requests it can't
 * serve, marks the photos once, and then hands generateGoodCollages a callback that builds a
 * collage from a tree. The marks are drawn by chance, so the list and the callback must share one
 * marked array.
 */
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { PhotoCollageInputPhotosBuilder } from './PhotoCollageInputPhotosBuilder';
import {
  generateGoodCollages,
  getCollageSettings,
  type PhotoCollageLayoutGenerator,
} from './PhotoCollageLayoutGenerator';
import { PhotoCollageLayoutGeneratorUtils } from './PhotoCollageLayoutGeneratorUtils';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';
import { RotatedPhotoCollage } from './RotatedPhotoCollage';

/** Only for parts whose designer tilted photos, too. */
export class RotatedPhotoCollageLayoutGenerator implements PhotoCollageLayoutGenerator {
  getSomeGoodPhotoCollagesWithInfo(
    photos: readonly ClusterBuildPhoto[],
    quantity: number,
    options: PhotoCollageOptions,
    strategy?: PhotoCollageStrategy | null,
  ): PhotoCollageLayoutInfo[] {
    const { imagesRotationInfo } = options;
    const canBeUsed = PhotoCollageLayoutGeneratorUtils.checkDoesSelectedStrategyCanBeUsed(photos, strategy);
    // Without rotation info there is no measure for the tilt, so the answer is an empty list and
    // not an error.
    if (!canBeUsed || !imagesRotationInfo) return [];
    const inputPhotos = new PhotoCollageInputPhotosBuilder(photos, imagesRotationInfo)
      .applySquareSizeToRandomSelectedPhotos()
      .applyRotationToRandomSelectedPhotos()
      .getInputPhotos();
    // The plain fit strategy doesn't rule out tilting, as the collage wraps the strategy of its
    // settings in the tilting one.
    const settings = getCollageSettings(options, strategy ?? new GenerateFitPhotoCollageStrategy());
    return generateGoodCollages({
      generatorName: 'RotatedPhotoCollageLayoutGenerator',
      photos: inputPhotos,
      quantity,
      options,
      settings,
      createCollage: (tree) => new RotatedPhotoCollage(inputPhotos, settings, tree),
    });
  }
}
