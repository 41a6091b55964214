import { GenerateRotatedPhotoCollageStrategy } from './GenerateRotatedPhotoCollageStrategy';
import { layOutTree, PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import type { PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { getUncoveredShare, getUnevenness } from './ratePhotoCollage';

/** Some photos are tilted a little. The given strategy lays them out before they turn. */
export class RotatedPhotoCollage extends PhotoCollage {
  protected readonly name = 'RotatedPhotoCollage';

  constructor(photos: readonly PhotoCollageInputPhoto[], settings: PhotoCollageSettings) {
    const strategy = new GenerateRotatedPhotoCollageStrategy(settings.collageGeneratingStrategy);
    super(photos, settings, layOutTree(photos, settings, strategy));
  }

  getScore(): number {
    const [nodes, rectangle] = [this.getPhotoNodes(), this.settings.boundingRectSize];
    return getUnevenness(nodes, rectangle) + getUncoveredShare(nodes, rectangle);
  }
}
