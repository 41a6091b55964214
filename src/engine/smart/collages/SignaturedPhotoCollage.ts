import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { LayoutLabelInfo } from '../records/LayoutLabelInfo';
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { layOutTree, PhotoCollage, type PhotoCollageSettings } from './PhotoCollage';
import {
  type OperationalTree,
  type PhotoCollageInputPhoto,
  PhotoCollageTreeNode,
  PhotoCollageTreeSplit,
} from './PhotoCollageTreeNode';
import { getUncoveredShare, getUnevenness } from './ratePhotoCollage';

export interface SignaturedPhotoCollageSettings extends PhotoCollageSettings {
  labelInfo: LayoutLabelInfo;
}

/** Photos above a caption in the style of one of the theme's texts. */
export class SignaturedPhotoCollage extends PhotoCollage {
  protected readonly name = 'SignaturedPhotoCollage';
  readonly labelInfo: LayoutLabelInfo;
  readonly reducedBoundingRectSize: SizeLike;

  constructor(photos: readonly PhotoCollageInputPhoto[], settings: SignaturedPhotoCollageSettings) {
    super(photos, settings, layOutWithCaption(photos, settings));
    this.labelInfo = settings.labelInfo;
    this.reducedBoundingRectSize = getReducedSize(settings);
  }

  getTreeCollageRoot(): PhotoCollageTreeNode {
    return this.getTreeRoot().leftChild!;
  }

  getTreeSignatureRoot(): PhotoCollageTreeNode {
    return this.getTreeRoot().rightChild!;
  }

  override getLabelNodes(): PhotoCollageTreeNode[] {
    return this.operationalTree.filter(({ labelInfo }) => labelInfo);
  }

  getScore(): number {
    const nodes = this.getPhotoNodes();
    const rectangle = this.reducedBoundingRectSize;
    return getUnevenness(nodes, rectangle) + getUncoveredShare(nodes, rectangle);
  }
}

function getReducedSize({ boundingRectSize: { width, height }, labelInfo }: SignaturedPhotoCollageSettings): SizeLike {
  return { width, height: height - labelInfo.renderedLabelHeightPx };
}

function layOutWithCaption(
  photos: readonly PhotoCollageInputPhoto[],
  settings: SignaturedPhotoCollageSettings,
): OperationalTree {
  const { boundingRectSize, margin = 0, padding = 0, labelInfo } = settings;
  const room = getReducedSize(settings);
  const strategy = settings.collageGeneratingStrategy ?? new GenerateFitPhotoCollageStrategy();
  const tree = layOutTree(photos, { ...settings, boundingRectSize: room }, strategy, ({ width, height }) => ({
    x: (room.width - width) / 2,
    y: (room.height - height) / 2,
    width,
    height,
  }));

  const root = new PhotoCollageTreeNode();
  root.split = PhotoCollageTreeSplit.VERTICAL;
  root.width = boundingRectSize.width;
  root.height = boundingRectSize.height;
  // Not as its parent: the photos are placed in the room above the caption, not in the whole rectangle.
  root.leftChild = tree[0]!;

  const label = new PhotoCollageTreeNode();
  label.labelInfo = labelInfo;
  label.width = boundingRectSize.width - 2 * margin;
  label.height = labelInfo.renderedLabelHeightPx;
  label.x = margin;
  label.y = Math.max(...tree.filter(({ photo }) => photo).map(getBottom)) + 2 * padding;
  root.setRightChild(label);
  return [root, label, ...tree];
}

/** Of the cell as it is turned about its middle. */
function getBottom(node: PhotoCollageTreeNode): number {
  const box = GeometryUtil.getCenteredRectBoundingBox(node, UnitsUtil.angle2rad(node.rotation));
  return box.y + box.height;
}
