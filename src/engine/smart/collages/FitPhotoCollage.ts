import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { layOutTree, PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import type { PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { getUncoveredShare, getUnevenness } from './ratePhotoCollage';

/** Every photo keeps its proportions, nearly. */
export class FitPhotoCollage extends PhotoCollage {
  protected readonly name = 'FitPhotoCollage';

  constructor(photos: readonly PhotoCollageInputPhoto[], settings: PhotoCollageSettings) {
    const strategy = settings.collageGeneratingStrategy ?? new GenerateFitPhotoCollageStrategy();
    super(photos, settings, layOutTree(photos, settings, strategy));
  }

  getScore(): number {
    const [nodes, rectangle] = [this.getPhotoNodes(), this.settings.boundingRectSize];
    return getUnevenness(nodes, rectangle) + 0.15 * getUncoveredShare(nodes, rectangle);
  }
}
