import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { Rect } from '@/engine/base/Rect';
import type { PhotoCollageLayout } from './PhotoCollageLayout';
import { type PhotoCollageInputPhoto, type PhotoCollageTreeNode, PhotoCollageTreeSplit } from './PhotoCollageTreeNode';

export class TreeBasedPhotoCollageUtils {
  /** Gives the leaves their photos, from left to right, and answers the leaves in that order. */
  static traverseTreeAndAssignPhotosInLeftRightOrder(
    photos: readonly PhotoCollageInputPhoto[],
    root: PhotoCollageTreeNode,
  ): PhotoCollageTreeNode[] {
    const photoNodes: PhotoCollageTreeNode[] = [];
    const visit = (node: PhotoCollageTreeNode) => {
      if (node.photo) {
        node.photo = photos[photoNodes.length] ?? null;
        photoNodes.push(node);
      }
      if (node.leftChild) visit(node.leftChild);
      if (node.rightChild) visit(node.rightChild);
    };
    visit(root);
    return photoNodes;
  }

  /** Puts a child into the near or the far corner of its parent. */
  static calculateNewNodePosition(node: PhotoCollageTreeNode): void {
    const { parent } = node;
    if (!parent) return;
    const isRight = node === parent.rightChild;
    const isVertical = parent.split === PhotoCollageTreeSplit.VERTICAL;
    node.x = parent.x + (isRight && isVertical ? parent.width - node.width : 0);
    node.y = parent.y + (isRight && !isVertical ? parent.height - node.height : 0);
  }

  /** Centres the collage in its rectangle and takes the padding off every cell. */
  static generatePhotoCollageLayout(
    size: SizeLike,
    padding: number,
    root: PhotoCollageTreeNode,
    photoNodes: readonly PhotoCollageTreeNode[],
    labelNodes: readonly PhotoCollageTreeNode[] = [],
  ): PhotoCollageLayout {
    const left = Math.round((size.width - root.width) / 2) + padding;
    const top = Math.round((size.height - root.height) / 2) + padding;
    const getBox = ({ x, y, width, height }: RectLike) =>
      new Rect(x + left, y + top, width - 2 * padding, height - 2 * padding);
    return {
      size: { width: size.width, height: size.height },
      photos: photoNodes.map((node) => ({ photoId: node.photo!.id, rect: getBox(node), rotation: node.rotation })),
      labels: labelNodes.map((node) => ({ rect: getBox(node), labelInfo: node.labelInfo! })),
    };
  }

  /** The collages of one request with equal ids look alike. */
  static generatePhotoCollageLayoutId(
    root: PhotoCollageTreeNode,
    photos: readonly PhotoCollageInputPhoto[],
    collageName: string,
  ): string {
    return `${collageName}-for-${photos.length}-${getTreeCode(root)}`;
  }
}

/** "H" and "V" for the cuts, each followed by its children, "P" for photos, "N" for a missing child. */
export function getTreeCode(node: PhotoCollageTreeNode | null): string {
  if (!node) return 'N';
  if (node.photo) return 'P';
  const split = node.split === PhotoCollageTreeSplit.HORIZONTAL ? 'H' : 'V';
  return split + getTreeCode(node.leftChild) + getTreeCode(node.rightChild);
}
