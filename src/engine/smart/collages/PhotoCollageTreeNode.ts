import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';

/** How a node cuts its cell in two. */
export enum PhotoCollageTreeSplit {
  /** One child above the other. */
  HORIZONTAL = 0,
  /** The children side by side. */
  VERTICAL = 1,
}

/** One photo as a collage sees it. All collages of one request share these records. */
export interface PhotoCollageInputPhoto {
  id: string;
  /** In pixels. */
  width: number;
  height: number;
  weight: number;
  normalizedWeight: number;
  /** The photo's place in the request. */
  position: number;
  /** The photo gets a square cell where the strategy makes any. */
  applySquareSizeToFinalPhoto?: boolean;
  /** Whole degrees, never 0; negative turns against the clock. */
  applyRotationValueToFinalPhoto?: number;
}

/** Stands in the leaves of a tree until photos are assigned. */
export const PHOTO_PLACEHOLDER: PhotoCollageInputPhoto = {
  id: '',
  width: 0,
  height: 0,
  weight: 0,
  normalizedWeight: 0,
  position: 0,
};

/** A cell of a collage: cut in two, or filled with a photo or a caption. */
export class PhotoCollageTreeNode {
  split: PhotoCollageTreeSplit | null = null;
  photo: PhotoCollageInputPhoto | null = null;
  labelInfo: LayoutLabelInfo | null = null;
  leftChild: PhotoCollageTreeNode | null = null;
  rightChild: PhotoCollageTreeNode | null = null;
  parent: PhotoCollageTreeNode | null = null;
  /** Width to height. */
  aspectRatio = 0;
  // The cell in pixels, measured from the corner of the root.
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  /** In degrees from 0 up to 360, about the middle of the cell. */
  rotation = 0;

  setLeftChild(child: PhotoCollageTreeNode): void {
    this.leftChild = child;
    child.parent = this;
  }

  setRightChild(child: PhotoCollageTreeNode): void {
    this.rightChild = child;
    child.parent = this;
  }
}

/** All nodes of a collage, the root first. */
export type OperationalTree = PhotoCollageTreeNode[];
