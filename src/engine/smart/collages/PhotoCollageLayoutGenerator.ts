import { ArrayUtil } from '@/engine/base/ArrayUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import type { PhotoCollage, PhotoCollageSettings } from './PhotoCollage';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';
import { PhotoCollageToLayoutInfoConverter } from './PhotoCollageToLayoutInfoConverter';
import { PhotoCollageTreeGenerator } from './PhotoCollageTreeGenerator';
import type { OperationalTree, PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { getMicroPhotoThreshold, PhotoCollageUtils } from './PhotoCollageUtils';
import { getTreeCode } from './TreeBasedPhotoCollageUtils';

/** Offers collages of one kind. */
export interface PhotoCollageLayoutGenerator {
  /** At most `quantity`, all of different shapes, in random order; none where the kind doesn't suit the request. */
  getSomeGoodPhotoCollagesWithInfo(
    photos: readonly ClusterBuildPhoto[],
    quantity: number,
    options: PhotoCollageOptions,
    strategy?: PhotoCollageStrategy | null,
  ): PhotoCollageLayoutInfo[];
}

const MAXIMUM_RANDOM_TREES = 100;

interface CollageRequest {
  generatorName: string;
  photos: readonly PhotoCollageInputPhoto[];
  quantity: number;
  options: PhotoCollageOptions;
  settings: ReturnType<typeof getCollageSettings>;
  /** Tried beside the random trees. */
  treeCodes?: readonly string[];
  createCollage: (tree: OperationalTree) => PhotoCollage;
}

/** What the generators of all kinds do once they have their photos and their strategy. */
export function generateGoodCollages(request: CollageRequest): PhotoCollageLayoutInfo[] {
  const { generatorName, photos, quantity, options, createCollage } = request;
  const threshold = getMicroPhotoThreshold(options.boundingRectSizePx, options.workspaceSizePx);
  const good: PhotoCollage[] = [];
  const withMicroPhotos: PhotoCollage[] = [];
  // Taking shapes in random order until there are enough draws as fairly as laying all of them out first.
  for (const tree of drawShapes(request)) {
    if (good.length >= quantity) break;
    const collage = createCollage(tree);
    if (!hasRoomForAll(collage)) continue;
    const longSide = 2 * options.paddingPx + threshold;
    const isGood = collage.getPhotoNodes().every(({ width, height }) => Math.max(width, height) >= longSide);
    (isGood ? good : withMicroPhotos).push(collage);
  }
  if (!good.length && withMicroPhotos.length) {
    PhotoCollageUtils.reportOnlyMicroPhotos(generatorName, photos.length, options);
    good.push(...withMicroPhotos.slice(0, quantity));
  }
  return good.map((collage) => PhotoCollageToLayoutInfoConverter.convert(collage, options.projectDPI));
}

export function getCollageSettings(
  { boundingRectSizePx: boundingRectSize, marginPx: margin, paddingPx: padding }: PhotoCollageOptions,
  collageGeneratingStrategy: PhotoCollageStrategy,
) {
  return { boundingRectSize, margin, padding, collageGeneratingStrategy } satisfies PhotoCollageSettings;
}

/** Trees of different shapes, in random order. Equal ones would give equal collages. */
function drawShapes({ photos, settings, treeCodes = [] }: CollageRequest): OperationalTree[] {
  const shapes = new Map<string, OperationalTree>();
  for (const code of treeCodes) shapes.set(code, PhotoCollageTreeGenerator.createFromString(code));
  const count = Math.min(2 * photos.length ** 2, MAXIMUM_RANDOM_TREES);
  for (let i = 0; i < count; i += 1) {
    const tree = settings.collageGeneratingStrategy.calculateOperationalTree(photos, settings.boundingRectSize);
    shapes.set(getTreeCode(tree[0]!), tree);
  }
  const trees = [...shapes.values()];
  ArrayUtil.shuffleArray(trees);
  return trees;
}

/** Wide gaps in a small rectangle leave little of some photos. None may be narrower than the gap beside it. */
function hasRoomForAll(collage: PhotoCollage): boolean {
  const gap = 2 * collage.settings.padding;
  const getRoom = ({ width, height }: SizeLike) => Math.min(width, height) - gap;
  return (
    collage.getPhotoNodes().every((node) => getRoom(node) > 0 && getRoom(node) >= gap) &&
    collage.getLabelNodes().every((node) => getRoom(node) > 0)
  );
}
