import type { SizeLike } from '@/engine/base/geometryTypes';
import type { PhotoCollageTreeNode } from './PhotoCollageTreeNode';

/** The share of the rectangle that no photo covers. */
export function getUncoveredShare(photoNodes: readonly PhotoCollageTreeNode[], rectangle: SizeLike): number {
  return photoNodes.reduce((share, node) => share - getAreaShare(node, rectangle), 1);
}

/** How unevenly the photos share the rectangle. Very small ones weigh heavily. */
export function getUnevenness(photoNodes: readonly PhotoCollageTreeNode[], rectangle: SizeLike): number {
  const fairShare = 1 / photoNodes.length;
  return photoNodes.reduce((sum, node) => {
    const share = getAreaShare(node, rectangle);
    return sum + (share < fairShare / 2 ? 5 : 1) * (share - fairShare) ** 2;
  }, 0);
}

function getAreaShare(node: SizeLike, rectangle: SizeLike): number {
  return (node.width * node.height) / (rectangle.width * rectangle.height);
}
