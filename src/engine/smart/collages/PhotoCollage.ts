import type { SizeLike } from '@/engine/base/geometryTypes';
import type { PhotoCollageLayout } from './PhotoCollageLayout';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';
import type { OperationalTree, PhotoCollageInputPhoto, PhotoCollageTreeNode } from './PhotoCollageTreeNode';
import { TreeBasedPhotoCollageUtils } from './TreeBasedPhotoCollageUtils';

export interface PhotoCollageSettings {
  /** In pixels, as the two below. */
  boundingRectSize: SizeLike;
  /** Between the rectangle's edge and the collage. */
  margin: number;
  /** Half of the gap between two photos. */
  padding: number;
  collageGeneratingStrategy?: PhotoCollageStrategy | null;
}

export interface PlacedTree {
  operationalTree: OperationalTree;
  /** In the order of the photos. */
  photoNodes: PhotoCollageTreeNode[];
}

/** Photos laid out by a tree of cells. Each kind places its tree in its constructor and hands it on. */
export abstract class PhotoCollage {
  /** The kind's name. */
  protected abstract readonly name: string;

  protected constructor(
    readonly photos: readonly PhotoCollageInputPhoto[],
    readonly settings: PhotoCollageSettings,
    private readonly tree: PlacedTree,
  ) {}

  /** The kind's own rating of the collage, an error. */
  abstract getScore(): number;

  get operationalTree(): OperationalTree {
    return this.tree.operationalTree;
  }

  getTreeRoot(): PhotoCollageTreeNode {
    return this.operationalTree[0]!;
  }

  /** In the order of the photos. */
  getPhotoNodes(): PhotoCollageTreeNode[] {
    return this.tree.photoNodes;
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
      this.settings.padding,
      this.getTreeRoot(),
      this.getPhotoNodes(),
      this.getLabelNodes(),
    );
  }
}
