/*
 * Gives photos to the cells of a tree and works out the size and place of each cell. The steps
 * build on each other: ratios need the photos, the root's size needs the ratios, and the cells
 * inside need the root's box.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { PhotoCollageSettings, PlacedTree } from './PhotoCollage';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';
import type { OperationalTree, PhotoCollageInputPhoto } from './PhotoCollageTreeNode';
import { TreeBasedPhotoCollageUtils } from './TreeBasedPhotoCollageUtils';

/** Fits photos into the room, in the cells of the proposed tree or of a random one. The tree is changed. */
export function placeTree(
  photos: readonly PhotoCollageInputPhoto[],
  { margin, padding }: PhotoCollageSettings,
  strategy: PhotoCollageStrategy,
  room: SizeLike,
  { proposedTree, isCentred = false }: { proposedTree?: OperationalTree; isCentred?: boolean },
): PlacedTree {
  const operationalTree = proposedTree ?? strategy.calculateOperationalTree(photos, room);
  const treeRoot = operationalTree[0]!;
  // Only nodes that already hold a photo get one, so a proposed tree must come with its photo
  // cells marked.
  const photoNodes = TreeBasedPhotoCollageUtils.traverseTreeAndAssignPhotosInLeftRightOrder(photos, treeRoot);
  strategy.calculateTreeChildrenAspectRatio(treeRoot, padding);
  const { width, height } = strategy.calculateTreeRootNodeSize(treeRoot, room, margin);
  treeRoot.width = width;
  treeRoot.height = height;
  // A tree left at 0 is centred later by its root's size. In a room 1000 wide, a centred tree of
  // 900 starts at 50.
  treeRoot.x = isCentred ? (room.width - width) / 2 : 0;
  treeRoot.y = isCentred ? (room.height - height) / 2 : 0;
  strategy.propagateTreeChildrenSizeAndPosition({ treeRoot, photos: photoNodes });
  return { operationalTree, photoNodes };
}
