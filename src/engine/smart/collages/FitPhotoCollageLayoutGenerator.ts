/*
 * Gathers what the shared `generateGoodCollages` needs: photo records, settings with a strategy,
 * ready-made tree codes and a way to turn a tree into a collage. That function then draws the
 * trees, lays them out and sorts out the results. The same `inputPhotos` array goes into the
 * request and into each collage of the call, so a change to one record would show in all of them.
 */
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { FitPhotoCollage } from './FitPhotoCollage';
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { PhotoCollageInputPhotosBuilder } from './PhotoCollageInputPhotosBuilder';
import {
  generateGoodCollages,
  getCollageSettings,
  type PhotoCollageLayoutGenerator,
} from './PhotoCollageLayoutGenerator';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';

/** Simple shapes that chance might miss, by the number of photos. */
const TREE_CODES: Partial<Record<number, readonly string[]>> = {
  2: ['HPP', 'VPP'],
  3: ['VVPPVPN', 'HHPPHPN', 'HHPNVPP', 'HVPPHPN', 'VVPNHPP', 'VHPPHPN'],
  4: ['VHPPHPP', 'HVPPVPP'],
};

export class FitPhotoCollageLayoutGenerator implements PhotoCollageLayoutGenerator {
  getSomeGoodPhotoCollagesWithInfo(
    photos: readonly ClusterBuildPhoto[],
    quantity: number,
    options: PhotoCollageOptions,
    strategy?: PhotoCollageStrategy | null,
  ): PhotoCollageLayoutInfo[] {
    const inputPhotos = new PhotoCollageInputPhotosBuilder(photos).getInputPhotos();
    // Null and undefined both fall back to the strategy that keeps the photos' proportions.
    const settings = getCollageSettings(options, strategy ?? new GenerateFitPhotoCollageStrategy());
    // A photo count without an entry in `TREE_CODES` gives undefined, and then only random trees
    // are tried.
    return generateGoodCollages({
      generatorName: 'FitPhotoCollageLayoutGenerator',
      photos: inputPhotos,
      quantity,
      options,
      settings,
      treeCodes: TREE_CODES[photos.length],
      createCollage: (tree) => new FitPhotoCollage(inputPhotos, settings, tree),
    });
  }
}
