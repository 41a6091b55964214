/*
 * Offers collages in which some photos are cropped to squares. It answers with an empty list
 * unless at least one photo can take that crop, then marks photos by chance and lets
 * generateGoodCollages build from trees. No rotation info goes in, and no tilt is asked for.
 */
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { GenerateSquarePhotoCollageStrategy } from './GenerateSquarePhotoCollageStrategy';
import { PhotoCollageInputPhotosBuilder } from './PhotoCollageInputPhotosBuilder';
import {
  generateGoodCollages,
  getCollageSettings,
  type PhotoCollageLayoutGenerator,
} from './PhotoCollageLayoutGenerator';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';
import { SquarePhotoCollage } from './SquarePhotoCollage';

export class SquarePhotoCollageLayoutGenerator implements PhotoCollageLayoutGenerator {
  getSomeGoodPhotoCollagesWithInfo(
    photos: readonly ClusterBuildPhoto[],
    quantity: number,
    options: PhotoCollageOptions,
    strategy?: PhotoCollageStrategy | null,
  ): PhotoCollageLayoutInfo[] {
    if (!PhotoCollageInputPhotosBuilder.getPhotosCanHaveAppliedSquareAspectRatio(photos).length) return [];
    const inputPhotos = new PhotoCollageInputPhotosBuilder(photos)
      .applySquareSizeToRandomSelectedPhotos()
      .getInputPhotos();
    // A strategy from the caller wins. The one for squares is named here as well as in the
    // collage, so that generateGoodCollages works with the same settings as the collages it
    // builds.
    const settings = getCollageSettings(options, strategy ?? new GenerateSquarePhotoCollageStrategy());
    return generateGoodCollages({
      generatorName: 'SquarePhotoCollageLayoutGenerator',
      photos: inputPhotos,
      quantity,
      options,
      settings,
      createCollage: (tree) => new SquarePhotoCollage(inputPhotos, settings, tree),
    });
  }
}
