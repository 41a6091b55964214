import { AFDataObject } from '@/engine/base/AFDataObject';
import { AFRect } from '@/engine/base/AFRect';
import { BindArray } from '@/engine/base/BindArray';
import { RectUtil } from '@/engine/base/RectUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { WorkspaceInnerEdgeType } from '@/engine/constants/WorkspaceInnerEdgeType';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ComponentPolicyData } from './ComponentPolicyData';
import { getInnerEdgeMultiplier, getSizeMultiplierFromSplitType } from './workspaceSplitMultipliers';

/** The spine width in millimetres for a range of page counts; no upper bound when `pagesTo` is null. */
export interface QuantizedSpine {
  pagesFrom: number;
  pagesTo: number | null;
  width: number;
}

/** One page format; every stored length is in millimetres. */
export class WorkspacePageData extends AFDataObject {
  static className = 'WorkspacePageData';

  id = '';
  /** Trim size of one page. */
  width = 0;
  height = 0;
  /** Spine thickness that each slide adds to a dynamic spine. */
  thickness = 0;
  /** Width of a fixed spine, and the base of a dynamic one. */
  spineWidthOffset = 0;
  spineType = '';
  quantizedSpines = new BindArray<QuantizedSpine>();
  name = '';
  snapWidthLeft = 0;
  snapWidthRight = 0;
  snapWidthTop = 0;
  snapWidthBottom = 0;
  /** Safe margins, measured inwards from the trim edge. */
  safeWidthLeft = 0;
  safeWidthRight = 0;
  safeWidthTop = 0;
  safeWidthBottom = 0;
  /** Bleed, measured outwards from the trim edge. */
  edgeWidthLeft = 0;
  edgeWidthRight = 0;
  edgeWidthTop = 0;
  edgeWidthBottom = 0;
  /** Bleed of each page where the two pages of a split slide meet; counts for separate pages only. */
  edgeWidthInner = 0;
  edgeInnerType: WorkspaceInnerEdgeType = WorkspaceInnerEdgeType.OVERLAPPING_PAGES;
  /** Null where the back end has no rules for the format. */
  componentPolicy: ComponentPolicyData | null = new ComponentPolicyData();

  /** The whole slide's boxes, which `initSizeRects` computes; the trim box has its corner at the origin. */
  contentRectMM: AFRect | null = null;
  bleedBoxMM: AFRect | null = null;
  safeRectMM: AFRect | null = null;
  /** The same at the product family's print resolution; null until a resolution was given. */
  contentRectPX: AFRect | null = null;
  bleedBoxPX: AFRect | null = null;
  safeRectPX: AFRect | null = null;
  edgeWidthInnerPX: number | null = null;

  constructor() {
    super();
    this.markAsNonSerializable(
      'contentRectMM',
      'bleedBoxMM',
      'safeRectMM',
      'contentRectPX',
      'bleedBoxPX',
      'safeRectPX',
      'edgeWidthInnerPX',
    );
  }

  /** `_appModels` serves the cover's page format, which works out its spine here. Without a dpi the pixel boxes stay. */
  initSizeRects(splitType: string, dpi?: number | null, _appModels?: EditorSegments): void {
    if (!Number.isFinite(this.edgeWidthInner)) this.edgeWidthInner = 0;
    const pages = getSizeMultiplierFromSplitType(splitType);
    const innerEdges = getInnerEdgeMultiplier(this.edgeInnerType, splitType);
    const width = this.width * pages.width + this.edgeWidthInner * innerEdges.width;
    const height = this.height * pages.height + this.edgeWidthInner * innerEdges.height;

    this.contentRectMM = new AFRect(0, 0, width, height);
    this.bleedBoxMM = new AFRect(
      -this.edgeWidthLeft,
      -this.edgeWidthTop,
      width + this.edgeWidthLeft + this.edgeWidthRight,
      height + this.edgeWidthBottom + this.edgeWidthTop,
    );
    this.safeRectMM = new AFRect(
      this.safeWidthLeft,
      this.safeWidthTop,
      width - this.safeWidthLeft - this.safeWidthRight,
      height - this.safeWidthTop - this.safeWidthBottom,
    );
    if (!dpi) return;

    const pxPerMM = UnitsUtil.mm2px(1, dpi);
    this.bleedBoxPX = RectUtil.scale(this.bleedBoxMM.clone(), pxPerMM);
    this.contentRectPX = RectUtil.scale(this.contentRectMM.clone(), pxPerMM);
    this.safeRectPX = RectUtil.scale(this.safeRectMM.clone(), pxPerMM);
    this.edgeWidthInnerPX = this.edgeWidthInner * pxPerMM;
  }

  getContentRectMMClone(): AFRect | null {
    return this.contentRectMM?.clone() ?? null;
  }

  getContentRectPXClone(): AFRect | null {
    return this.contentRectPX?.clone() ?? null;
  }
}
