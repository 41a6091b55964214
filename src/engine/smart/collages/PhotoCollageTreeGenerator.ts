/*
 * Rebuilds a tree from a string in which a node's letter stands before its left branch, and that
 * before its right one. `readNode` calls itself and moves one shared `position` along, so the
 * order of its two calls decides which letters belong to which child. "VHPPP" gives a V root with
 * H over two photos on the left and a single photo on the right.
 */
import {
  type OperationalTree,
  PHOTO_PLACEHOLDER,
  PhotoCollageTreeNode,
  PhotoCollageTreeSplit,
} from './PhotoCollageTreeNode';

const SPLITS: Partial<Record<string, PhotoCollageTreeSplit>> = {
  H: PhotoCollageTreeSplit.HORIZONTAL,
  V: PhotoCollageTreeSplit.VERTICAL,
};

/** Reads tree codes, which `getTreeCode` writes. */
export class PhotoCollageTreeGenerator {
  static createFromString(code: string): OperationalTree {
    const tree: OperationalTree = [];
    let position = 0;

    function readNode(): PhotoCollageTreeNode | null {
      const letter = code[position] ?? '';
      position += 1;
      if (letter === 'N') return null;
      const node = new PhotoCollageTreeNode();
      // Added before its children are read, so that the root comes first in the list.
      tree.push(node);
      if (letter === 'P') {
        node.photo = PHOTO_PLACEHOLDER;
        return node;
      }
      const split = SPLITS[letter];
      // Compared with undefined because HORIZONTAL is 0. A code that ends too early reads as an
      // empty letter and fails here too.
      if (split === undefined) throw new Error(`"${code}" is no tree of a collage`);
      node.split = split;
      const leftChild = readNode();
      if (leftChild) node.setLeftChild(leftChild);
      const rightChild = readNode();
      if (rightChild) node.setRightChild(rightChild);
      return node;
    }

    readNode();
    return tree;
  }
}
