/*
 * Builds a collage by placing photos in a tree of cells under a tilting strategy, then rates the
 * placed cells. The tilting strategy wraps the one from the settings, if there is one.
 */
import { GenerateRotatedPhotoCollageStrategy } from './GenerateRotatedPhotoCollageStrategy';
import { PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import type { OperationalTree, PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { placeTree } from './placeTree';
import { getUncoveredShare, getUnevenness } from './ratePhotoCollage';

/** Some photos are tilted a little. The given strategy lays them out before they turn. */
export class RotatedPhotoCollage extends PhotoCollage {
  protected readonly name = 'RotatedPhotoCollage';

  constructor(
    photos: readonly PhotoCollageInputPhoto[],
    settings: PhotoCollageSettings,
    proposedTree?: OperationalTree,
  ) {
    const strategy = new GenerateRotatedPhotoCollageStrategy(settings.collageGeneratingStrategy);
    super(photos, settings, placeTree(photos, settings, strategy, settings.boundingRectSize, { proposedTree }));
  }

  /**
   * Two cells that cover 40% each score 0.22: 2 × 0.1² for the distance from a fair half, plus 0.2
   * left uncovered.
   */
  getScore(): number {
    const [nodes, rectangle] = [this.getPhotoNodes(), this.settings.boundingRectSize];
    return getUnevenness(nodes, rectangle) + getUncoveredShare(nodes, rectangle);
  }
}
