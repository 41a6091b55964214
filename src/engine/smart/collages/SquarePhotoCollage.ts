/*
 * Places photos in a tree of cells, with the strategy for squares unless the settings name
 * another, and rates how well photos and cells agree.
 */
import { PhotoCollageErrorScoreUtil } from '@/engine/smart/scoring/PhotoCollageErrorScoreUtil';
import { GenerateSquarePhotoCollageStrategy } from './GenerateSquarePhotoCollageStrategy';
import { PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import type { OperationalTree, PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { placeTree } from './placeTree';
import { getUncoveredShare } from './ratePhotoCollage';

/** Some photos are cropped to squares. */
export class SquarePhotoCollage extends PhotoCollage {
  protected readonly name = 'SquarePhotoCollage';

  constructor(
    photos: readonly PhotoCollageInputPhoto[],
    settings: PhotoCollageSettings,
    proposedTree?: OperationalTree,
  ) {
    const strategy = settings.collageGeneratingStrategy ?? new GenerateSquarePhotoCollageStrategy();
    super(photos, settings, placeTree(photos, settings, strategy, settings.boundingRectSize, { proposedTree }));
  }

  getScore(): number {
    const nodes = this.getPhotoNodes();
    // The sum starts at the uncovered share, and each photo adds the mismatch between its ratio
    // and its cell's. Every node needs a photo here, though a tree with more photo cells than
    // photos gets null in the rest.
    return nodes.reduce(
      (sum, node) => sum + PhotoCollageErrorScoreUtil.getPhotoRatioToCompRatioErrorScore(node.photo!, node),
      getUncoveredShare(nodes, this.settings.boundingRectSize),
    );
  }
}
