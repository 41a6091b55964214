/*
 * Places photos in the upper room of a rectangle and a caption beneath them, joined under one new
 * root. The photo tree is fitted first, because the caption's height on the page depends on the
 * lowest photo. The score looks at the photos and their own room alone.
 */
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';
import { GenerateFitPhotoCollageStrategy } from './GenerateFitPhotoCollageStrategy';
import { PhotoCollage, type PhotoCollageSettings, type PlacedTree } from './PhotoCollage';
import {
  type OperationalTree,
  type PhotoCollageInputPhoto,
  PhotoCollageTreeNode,
  PhotoCollageTreeSplit,
} from './PhotoCollageTreeNode';
import { placeTree } from './placeTree';
import { getUncoveredShare, getUnevenness } from './ratePhotoCollage';

interface SignaturedPhotoCollageSettings extends PhotoCollageSettings {
  labelInfo: LayoutLabelInfo;
}

/** Photos above a caption in the style of one of the theme's texts. */
export class SignaturedPhotoCollage extends PhotoCollage {
  protected readonly name = 'SignaturedPhotoCollage';
  readonly labelInfo: LayoutLabelInfo;
  readonly reducedBoundingRectSize: SizeLike;

  constructor(
    photos: readonly PhotoCollageInputPhoto[],
    settings: SignaturedPhotoCollageSettings,
    proposedTree?: OperationalTree,
  ) {
    // The fields are not set until the base class has its tree, so the placing works from the
    // settings and not from this.
    super(photos, settings, placeAboveCaption(photos, settings, proposedTree));
    this.labelInfo = settings.labelInfo;
    this.reducedBoundingRectSize = getReducedSize(settings);
  }

  /**
   * A proposed tree ends up here, as the left child, and not as the root of the whole collage.
   */
  getTreeCollageRoot(): PhotoCollageTreeNode {
    return this.getTreeRoot().leftChild!;
  }

  getTreeSignatureRoot(): PhotoCollageTreeNode {
    return this.getTreeRoot().rightChild!;
  }

  override getLabelNodes(): PhotoCollageTreeNode[] {
    // Just the caption node is given a labelInfo while the tree is placed, so this finds that one.
    return this.operationalTree.filter(({ labelInfo }) => labelInfo);
  }

  getScore(): number {
    const nodes = this.getPhotoNodes();
    // Measured against the whole rectangle, the caption's strip would count as uncovered.
    const rectangle = this.reducedBoundingRectSize;
    return getUnevenness(nodes, rectangle) + getUncoveredShare(nodes, rectangle);
  }
}

function getReducedSize({ boundingRectSize: { width, height }, labelInfo }: SignaturedPhotoCollageSettings): SizeLike {
  // A 1000 × 800 rectangle with a caption of 100 leaves the photos 1000 × 700.
  return { width, height: height - labelInfo.renderedLabelHeightPx };
}

function placeAboveCaption(
  photos: readonly PhotoCollageInputPhoto[],
  settings: SignaturedPhotoCollageSettings,
  proposedTree?: OperationalTree,
): PlacedTree {
  const { boundingRectSize, margin, padding, labelInfo } = settings;
  const strategy = settings.collageGeneratingStrategy ?? new GenerateFitPhotoCollageStrategy();
  // Centred here, since the later centring goes by the new root, which fills the rectangle and so
  // moves nothing.
  const tree = placeTree(photos, settings, strategy, getReducedSize(settings), { proposedTree, isCentred: true });

  const root = new PhotoCollageTreeNode();
  root.split = PhotoCollageTreeSplit.VERTICAL;
  root.width = boundingRectSize.width;
  root.height = boundingRectSize.height;
  // Not as its parent: the photos are placed in the room above the caption, not in the whole rectangle.
  root.leftChild = tree.operationalTree[0]!;

  const label = new PhotoCollageTreeNode();
  label.labelInfo = labelInfo;
  // With a width of 1000 and a margin of 50 this is 900. The padding comes off later, when the
  // layout is made.
  label.width = boundingRectSize.width - 2 * margin;
  label.height = labelInfo.renderedLabelHeightPx;
  label.x = margin;
  // Its text box begins one padding lower, and ends within the rectangle. The photos leave that room free.
  label.y = Math.min(
    Math.max(...tree.photoNodes.map(getBottom)) + 2 * padding,
    boundingRectSize.height - label.height - padding,
  );
  root.setRightChild(label);
  // The root goes first, where placeTree too looks for it. The caption stays out of the photo
  // nodes, so it is given no photo.
  return { operationalTree: [root, label, ...tree.operationalTree], photoNodes: tree.photoNodes };
}

/** Of the cell as it is turned about its middle. */
function getBottom(node: PhotoCollageTreeNode): number {
  // A tilted cell reaches lower than an upright one: 100 × 100 turned by 5 degrees is about 108.3
  // high, so its bottom lies some 4.2 lower.
  const box = GeometryUtil.getCenteredRectBoundingBox(node, UnitsUtil.angle2rad(node.rotation));
  return box.y + box.height;
}
