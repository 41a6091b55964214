import type { SizeLike } from '@/engine/base/geometryTypes';
import type { OperationalTree, PhotoCollageInputPhoto, PhotoCollageTreeNode } from './PhotoCollageTreeNode';

/** A collage whose root has its place and size. */
export interface SizedCollage {
  treeRoot: PhotoCollageTreeNode;
  /** In the order of the photos. */
  photos: readonly PhotoCollageTreeNode[];
}

/** Shapes a collage and places its cells. */
export interface PhotoCollageStrategy {
  /** Gives marked photos a square cell. */
  readonly squaresPhotos: boolean;
  /** A new tree at each call. Its leaves hold no photos yet. */
  calculateOperationalTree(photos: readonly PhotoCollageInputPhoto[], boundingRectSize: SizeLike): OperationalTree;
  calculateTreeChildrenAspectRatio(root: PhotoCollageTreeNode, padding: number): void;
  calculateTreeRootNodeSize(root: PhotoCollageTreeNode, boundingRectSize: SizeLike, margin: number): SizeLike;
  /** Places what lies below the root. */
  propagateTreeChildrenSizeAndPosition(collage: SizedCollage): void;
}
