/*
 * Offers collages with a caption to parts that have no text yet. After its checks it draws one
 * caption style, marks some photos as square or tilted, and lets generateGoodCollages build from
 * trees. The style and the marked photos are shared by the collages of one call, so these differ
 * in their trees and not in their captions.
 */
import { ArrayUtil } from '@/engine/base/ArrayUtil';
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
import { SignaturedPhotoCollage } from './SignaturedPhotoCollage';

/** Only for parts without a text of their own, in themes that show how a text should look. */
export class SignaturedPhotoCollageLayoutGenerator implements PhotoCollageLayoutGenerator {
  getSomeGoodPhotoCollagesWithInfo(
    photos: readonly ClusterBuildPhoto[],
    quantity: number,
    options: PhotoCollageOptions,
    strategy?: PhotoCollageStrategy | null,
  ): PhotoCollageLayoutInfo[] {
    const { labelsInfoFromTheme, hasVarnelLabel, imagesRotationInfo } = options;
    const canBeUsed = PhotoCollageLayoutGeneratorUtils.checkDoesSelectedStrategyCanBeUsed(photos, strategy);
    if (!canBeUsed || !labelsInfoFromTheme.length || hasVarnelLabel) return [];
    // Drawn after the check above, so the list has at least one entry.
    const labelInfo = ArrayUtil.random(labelsInfoFromTheme);
    // Unlike in the generator for tilted photos, missing rotation info is no reason to refuse
    // here.
    const inputPhotos = new PhotoCollageInputPhotosBuilder(photos, imagesRotationInfo)
      .applySquareSizeToRandomSelectedPhotos()
      .applyRotationToRandomSelectedPhotos()
      .getInputPhotos();
    // The collage needs the caption's height in its settings before it can place a photo, as it
    // takes that height off the room.
    const settings = { ...getCollageSettings(options, strategy ?? new GenerateFitPhotoCollageStrategy()), labelInfo };
    return generateGoodCollages({
      generatorName: 'SignaturedPhotoCollageLayoutGenerator',
      photos: inputPhotos,
      quantity,
      options,
      settings,
      createCollage: (tree) => new SignaturedPhotoCollage(inputPhotos, settings, tree),
    });
  }
}
