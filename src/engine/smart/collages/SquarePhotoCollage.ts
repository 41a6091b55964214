import { PhotoCollageErrorScoreUtil } from '../scoring/PhotoCollageErrorScoreUtil';
import { GenerateSquarePhotoCollageStrategy } from './GenerateSquarePhotoCollageStrategy';
import { layOutTree, PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import type { PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { getUncoveredShare } from './ratePhotoCollage';

/** Some photos are cropped to squares. */
export class SquarePhotoCollage extends PhotoCollage {
  protected readonly name = 'SquarePhotoCollage';

  constructor(photos: readonly PhotoCollageInputPhoto[], settings: PhotoCollageSettings) {
    const strategy = settings.collageGeneratingStrategy ?? new GenerateSquarePhotoCollageStrategy();
    super(photos, settings, layOutTree(photos, settings, strategy));
  }

  getScore(): number {
    const nodes = this.getPhotoNodes();
    return nodes.reduce(
      (sum, node) => sum + PhotoCollageErrorScoreUtil.getPhotoRatioToCompRatioErrorScore(node.photo!, node),
      getUncoveredShare(nodes, this.settings.boundingRectSize),
    );
  }
}
