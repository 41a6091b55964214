import { AFDataObject } from '@/engine/base/AFDataObject';
import type { AFRect } from '@/engine/base/AFRect';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import type { TransformData } from '@/engine/base/TransformData';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import type { AnimationData } from './AnimationData';
import { EdgeMetricDimensions } from './EdgeMetricDimensions';
import type { SlideData } from './SlideData';

/**
 * Base of everything that stands on a slide.
 *
 * Position and size are fractions of the page box that `coordinateType` names. A rotated component turns about its
 * top-left corner, clockwise.
 */
export class CompData extends AFDataObject {
  static className = 'CompData';
  static recordClasses = { edgeDimensions: EdgeMetricDimensions };

  id = ObjectUtil.generateId();
  type: SlideCompType = SlideCompType.COMP;
  state: SlideCompState = SlideCompState.NORMAL;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  /** In degrees. */
  rotation = 0;
  opacity = 1;
  edgeDimensions: EdgeMetricDimensions | null = null;
  coordinateType: CompCoordinateType = CompCoordinateType.CONTENT_BOX;
  /** The next change of the page's proportions keeps the component's own. */
  scaleToOldRatio = false;

  /** What the user may do with the component. */
  transform: TransformData | null = null;
  /** While set, the component is drawn where the animation says. */
  animationData: AnimationData | null = null;
  metricPositioningWasApplied = false;

  constructor() {
    super();
    this.markAsNonSerializable('transform', 'animationData', 'metricPositioningWasApplied');
  }

  isEmpty(): boolean {
    return false;
  }

  /**
   * The slide that the component belongs to. Components that several slides show have rules of their own. Pass the slide
   * whose list holds the component when it is known: finding it walks them all.
   */
  getSlide(editorSegments: EditorSegments, holder?: SlideData): SlideData | undefined {
    const slide = holder ?? editorSegments.presentation.getSlideWithComp(this.id);
    if (!slide) throw new Error('Slide not found');
    return slide;
  }

  /** The component in pixels of the slide's render size. Pass the slide when it is known: finding it walks them all. */
  getRenderRectInPixels(slide: SlideData | null | undefined, editorSegments: EditorSegments): Rect {
    const ownSlide = slide ?? this.getSlide(editorSegments);
    if (!ownSlide) return new Rect();
    const rect = RectUtil.from(this.animationData?.actualProps ?? this);
    const usesBleedBox = this.coordinateType === CompCoordinateType.BLEED_BOX;
    return RectUtil.scale(rect, ownSlide.getRenderSize(usesBleedBox, editorSegments));
  }

  getCoordinatesRect<R>({ bleedBox, contentRect }: { bleedBox: R; contentRect: R }): R {
    return this.coordinateType === CompCoordinateType.BLEED_BOX ? bleedBox : contentRect;
  }

  getCoordinatesRectPx({ bleedBoxPX, contentRectPX }: WorkspacePageData): AFRect {
    return this.pickComputedRect(bleedBoxPX, contentRectPX);
  }

  getCoordinatesRectMM({ bleedBoxMM, contentRectMM }: WorkspacePageData): AFRect {
    return this.pickComputedRect(bleedBoxMM, contentRectMM);
  }

  private pickComputedRect(bleedBox: AFRect | null | undefined, contentRect: AFRect | null | undefined): AFRect {
    if (!bleedBox || !contentRect) throw new Error('WorkspacePageData was initialized without dpi');
    return this.getCoordinatesRect({ bleedBox, contentRect });
  }
}
