import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import type { PhotoCollageStrategy, SizedCollage } from './PhotoCollageStrategy';
import type { OperationalTree, PhotoCollageInputPhoto, PhotoCollageTreeNode } from './PhotoCollageTreeNode';

/** Lays photos out as another strategy does and turns the marked ones within their cells. */
export class GenerateRotatedPhotoCollageStrategy implements PhotoCollageStrategy {
  readonly baseStrategy: GenerateFitPhotoCollageStrategy;

  constructor(baseStrategy?: PhotoCollageStrategy | null) {
    const isBase = baseStrategy instanceof GenerateFitPhotoCollageStrategy;
    this.baseStrategy = isBase ? baseStrategy : new GenerateFitPhotoCollageStrategy();
  }

  get squaresPhotos(): boolean {
    return this.baseStrategy.squaresPhotos;
  }

  calculateOperationalTree(photos: readonly PhotoCollageInputPhoto[]): OperationalTree {
    return this.baseStrategy.calculateOperationalTree(photos);
  }

  calculateTreeChildrenAspectRatio(root: PhotoCollageTreeNode, padding: number): void {
    this.baseStrategy.calculateTreeChildrenAspectRatio(root, padding);
  }

  calculateTreeRootNodeSize(root: PhotoCollageTreeNode, boundingRectSize: SizeLike, margin: number): SizeLike {
    return this.baseStrategy.calculateTreeRootNodeSize(root, boundingRectSize, margin);
  }

  propagateTreeChildrenSizeAndPosition(collage: SizedCollage): void {
    this.baseStrategy.propagateTreeChildrenSizeAndPosition(collage);
    this.applyRotationToContentImages(collage.photos);
  }

  applyRotationToContentImages(photoNodes: readonly PhotoCollageTreeNode[]): void {
    for (const node of photoNodes) {
      const angle = node.photo?.applyRotationValueToFinalPhoto;
      const rect = angle && this.calculateNewRectForPhotoWithRotation(angle, node);
      if (!rect) continue;
      RectUtil.copyFrom(node, rect);
      node.rotation = angle > 0 ? angle : 360 + angle;
    }
  }

  /**
   * The rectangle in the middle of the cell that touches all four sides once it is turned (degrees) about its centre.
   * Null for a cell that is too narrow for the turn.
   */
  calculateNewRectForPhotoWithRotation(angle: number, { x, y, width, height }: RectLike): Rect | null {
    const radians = UnitsUtil.angle2rad(Math.abs(angle));
    const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
    const determinant = cos ** 2 - sin ** 2;
    // At 45 degrees every long and narrow rectangle has a square box, so that the box gives no size.
    if (Math.abs(determinant) < 1e-9) return null;
    const newWidth = (width * cos - height * sin) / determinant;
    const newHeight = (height * cos - width * sin) / determinant;
    if (!(newWidth > 0 && newHeight > 0)) return null;
    return new Rect(x + (width - newWidth) / 2, y + (height - newHeight) / 2, newWidth, newHeight);
  }
}
