/*
 * Builds a collage whose layout is finished before the base class receives it, and scores the
 * placed photos. A strategy from the settings takes precedence over the default one, and a
 * proposed tree is handed on to the placement.
 */
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import type { OperationalTree, PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { placeTree } from './placeTree';
import { getUncoveredShare, getUnevenness } from './ratePhotoCollage';

/** Every photo keeps its proportions, nearly. */
export class FitPhotoCollage extends PhotoCollage {
  protected readonly name = 'FitPhotoCollage';

  constructor(
    photos: readonly PhotoCollageInputPhoto[],
    settings: PhotoCollageSettings,
    proposedTree?: OperationalTree,
  ) {
    const strategy = settings.collageGeneratingStrategy ?? new GenerateFitPhotoCollageStrategy();
    super(photos, settings, placeTree(photos, settings, strategy, settings.boundingRectSize, { proposedTree }));
  }

  getScore(): number {
    const [nodes, rectangle] = [this.getPhotoNodes(), this.settings.boundingRectSize];
    // Uncovered area counts for little beside unevenness: a share of 0.2 adds only 0.03.
    return getUnevenness(nodes, rectangle) + 0.15 * getUncoveredShare(nodes, rectangle);
  }
}
