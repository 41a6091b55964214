import type { SizeLike } from '@/engine/base/geometryTypes';
import type { PhotoCollageLayout } from './PhotoCollageLayout';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';
import type { OperationalTree, PhotoCollageInputPhoto, PhotoCollageTreeNode } from './PhotoCollageTreeNode';
import { TreeBasedPhotoCollageUtils } from './TreeBasedPhotoCollageUtils';

export interface PhotoCollageSettings {
  /** In pixels, as the two below. */
  boundingRectSize: SizeLike;
  /** Between the rectangle's edge and the collage. */
  margin?: number;
  /** Half of the gap between two photos. */
  padding?: number;
  collageGeneratingStrategy?: PhotoCollageStrategy;
  /** Taken in place of a random tree, and changed. */
  proposedTree?: OperationalTree | null;
}

/** Photos laid out by a tree of cells. Each kind builds its tree in its constructor and hands it on. */
export abstract class PhotoCollage {
  /** The kind's name. */
  protected abstract readonly name: string;

  protected constructor(
    readonly photos: readonly PhotoCollageInputPhoto[],
    readonly settings: PhotoCollageSettings,
    readonly operationalTree: OperationalTree,
  ) {}

  /** The kind's own rating of the collage, an error. */
  abstract getScore(): number;

  getTreeRoot(): PhotoCollageTreeNode {
    return this.operationalTree[0]!;
  }

  /** In the order of the photos. */
  getPhotoNodes(): PhotoCollageTreeNode[] {
    return getPhotoNodes(this.operationalTree);
  }

  getLabelNodes(): PhotoCollageTreeNode[] {
    return [];
  }

  getLayoutId(): string {
    return TreeBasedPhotoCollageUtils.generatePhotoCollageLayoutId(this.getTreeRoot(), this.photos, this.name);
  }

  getPhotoCollageGeneratorInfo(): { name: string; score: number } {
    return { name: this.name, score: this.getScore() };
  }

  getLayout(): PhotoCollageLayout {
    return TreeBasedPhotoCollageUtils.generatePhotoCollageLayout(
      this.settings.boundingRectSize,
      this.settings.padding ?? 0,
      this.getTreeRoot(),
      this.getPhotoNodes(),
      this.getLabelNodes(),
    );
  }
}

/** Lays a tree out in the rectangle, its root at the origin. */
export function layOutTree(
  photos: readonly PhotoCollageInputPhoto[],
  { boundingRectSize, margin = 0, padding = 0, proposedTree }: PhotoCollageSettings,
  strategy: PhotoCollageStrategy,
  placeRoot = (size: SizeLike) => ({ x: 0, y: 0, ...size }),
): OperationalTree {
  const tree = proposedTree ?? strategy.calculateOperationalTree(photos, boundingRectSize);
  const treeRoot = tree[0]!;
  const photoNodes = TreeBasedPhotoCollageUtils.traverseTreeAndAssignPhotosInLeftRightOrder(photos, treeRoot);
  strategy.calculateTreeChildrenAspectRatio(treeRoot, padding);
  Object.assign(treeRoot, placeRoot(strategy.calculateTreeRootNodeSize(treeRoot, boundingRectSize, margin)));
  strategy.propagateTreeChildrenSizeAndPosition({ treeRoot, photos: photoNodes });
  return tree;
}

function getPhotoNodes(tree: OperationalTree): PhotoCollageTreeNode[] {
  return tree.filter(({ photo }) => photo).sort((a, b) => a.photo!.position - b.photo!.position);
}
