/*
 * Draws random binary trees and gives their cells sizes that fit the photos. The steps depend on
 * each other: the tree comes first, then the photos must replace the placeholders, then ratios are
 * worked out from the leaves up, the root is fitted into the rectangle, and sizes run from the
 * root down. Each step writes its results into the nodes, where the next one reads them.
 * Subclasses change the shape of a photo's cell through `getPhotoAspectRatio` alone.
 */
import { ArrayUtil } from '@/engine/base/ArrayUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { PhotoCollageStrategy, SizedCollage } from './PhotoCollageStrategy';
import {
  type OperationalTree,
  PHOTO_PLACEHOLDER,
  type PhotoCollageInputPhoto,
  PhotoCollageTreeNode,
  PhotoCollageTreeSplit,
} from './PhotoCollageTreeNode';
import { TreeBasedPhotoCollageUtils } from './TreeBasedPhotoCollageUtils';

const SPLITS = [PhotoCollageTreeSplit.HORIZONTAL, PhotoCollageTreeSplit.VERTICAL];
/** Left and right. */
const SIDES = [0, 1];

/** Random trees whose cells keep the proportions of their photos. */
export class GenerateFitPhotoCollageStrategy implements PhotoCollageStrategy {
  readonly squaresPhotos: boolean = false;

  calculateOperationalTree(photos: readonly PhotoCollageInputPhoto[]): OperationalTree {
    // A tree with n leaves and two children per cut has n - 1 inner nodes and 2n - 1 in all, so 4
    // photos give 3 and 7. The lower limits give a single photo a root with one leaf.
    const innerCount = Math.max(photos.length - 1, 1);
    const count = Math.max(2 * photos.length - 1, 2);
    const tree: OperationalTree = [];
    /** The inner nodes with a free place. */
    const open: PhotoCollageTreeNode[] = [];
    for (let index = 0; index < count; index += 1) {
      const node = new PhotoCollageTreeNode();
      // The node is attached before it joins `open`, so it can't become its own parent. Inner
      // nodes come first, and each takes one place and adds two, so a place is left for every
      // leaf.
      if (index > 0) attachAtRandom(node, open);
      if (index < innerCount) {
        node.split = ArrayUtil.random(SPLITS);
        open.push(node);
      } else {
        node.photo = PHOTO_PLACEHOLDER;
      }
      tree.push(node);
    }
    return tree;
  }

  calculateTreeChildrenAspectRatio(node: PhotoCollageTreeNode, padding: number): void {
    const { leftChild, rightChild } = node;
    // Children go first because a cut node's ratio is made from theirs.
    if (leftChild) this.calculateTreeChildrenAspectRatio(leftChild, padding);
    if (rightChild) this.calculateTreeChildrenAspectRatio(rightChild, padding);
    if (node.photo) {
      node.aspectRatio = this.getPhotoAspectRatio(node.photo, padding);
    } else if (leftChild && rightChild) {
      const [left, right] = [leftChild.aspectRatio, rightChild.aspectRatio];
      // Side by side at equal height, widths add up: two cells of 1.5 make 3. Stacked at equal
      // width, heights add up: the same two make 2.25 / 3 = 0.75.
      node.aspectRatio = node.split === PhotoCollageTreeSplit.VERTICAL ? left + right : (left * right) / (left + right);
    } else {
      // An only child fills its parent, so the ratio passes through unchanged.
      node.aspectRatio = (leftChild ?? rightChild)?.aspectRatio ?? 0;
    }
  }

  calculateTreeRootNodeSize(
    { aspectRatio }: PhotoCollageTreeNode,
    boundingRectSize: SizeLike,
    margin: number,
  ): SizeLike {
    const width = boundingRectSize.width - 2 * margin;
    const maxHeight = boundingRectSize.height - 2 * margin;
    const height = width / aspectRatio;
    // Full width is tried first and given up if the collage gets too tall. With 900 by 700 free, a
    // ratio of 1.5 gives 900 by 600, while a ratio of 1 would need 900 in height and becomes 700
    // by 700.
    return height > maxHeight ? { width: maxHeight * aspectRatio, height: maxHeight } : { width, height };
  }

  propagateTreeChildrenSizeAndPosition({ treeRoot }: SizedCollage): void {
    placeChildren(treeRoot);
  }

  protected getPhotoAspectRatio(photo: PhotoCollageInputPhoto, padding: number): number {
    return (photo.width + 2 * padding) / (photo.height + 2 * padding);
  }
}

function attachAtRandom(node: PhotoCollageTreeNode, open: PhotoCollageTreeNode[]): void {
  const parent = ArrayUtil.random(open);
  // One child is already there, so this node takes the last place: it must go to the empty side,
  // and the parent then leaves `open`.
  const isFull = Boolean(parent.leftChild ?? parent.rightChild);
  const goesLeft = isFull ? !parent.leftChild : ArrayUtil.random(SIDES) === 0;
  if (goesLeft) parent.setLeftChild(node);
  else parent.setRightChild(node);
  if (isFull) open.splice(open.indexOf(parent), 1);
}

function placeChildren(parent: PhotoCollageTreeNode): void {
  // Without a size there is nothing to share out, and the branch below stays as it was.
  if (!parent.width || !parent.height) return;
  for (const child of [parent.leftChild, parent.rightChild]) {
    if (!child) continue;
    if (parent.split === PhotoCollageTreeSplit.VERTICAL) {
      child.height = parent.height;
      // The ratios make the children fill the parent exactly: in a cell of 300 by 100, ratios 1
      // and 2 give widths of 100 and 200.
      child.width = child.height * child.aspectRatio;
    } else {
      child.width = parent.width;
      child.height = child.width / child.aspectRatio;
    }
    TreeBasedPhotoCollageUtils.calculateNewNodePosition(child);
    placeChildren(child);
  }
}
