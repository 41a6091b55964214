import { AFPoint } from '@/engine/base/AFPoint';
import { AFRect } from '@/engine/base/AFRect';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { UnitType } from '@/engine/constants/UnitType';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

/** The upright boxes round rotated components. A component turns about its top-left corner, clockwise. */
export class VarnelComponentGeometryUtil {
  /**
   * In millimetres, else in fractions (0 to 1) of the slide's trim box. Pass the slide whose list holds the component
   * where it is known: finding it walks the document.
   */
  static getCompBoundingBox(
    component: CompData,
    unit: UnitType = UnitType.PERCENTAGE,
    appModels: EditorSegments,
    holder?: SlideData,
  ): AFRect {
    const slide = component.getSlide(appModels, holder);
    const trimBox = slide && WorkspacePageUtil.getWorkspacePage(slide.id, appModels)?.contentRectMM;
    if (!trimBox) throw new Error('contentRectMM is not defined');
    const box = VarnelComponentGeometryUtil.getUprightBox(component, trimBox);
    return unit === UnitType.MM ? RectUtil.scale(box, trimBox) : box;
  }

  /** In fractions of the trim box. */
  static getUprightBox(component: RectLike & { readonly rotation: number }, trimBox: SizeLike): AFRect {
    // An upright component is its own box. The way through millimetres would push it off the middle line by rounding.
    if (!component.rotation) return AFRect.from(component);
    const rect = RectUtil.$scale(component, trimBox);
    const box = GeometryUtil.getRectBoundingBox(rect, UnitsUtil.angle2rad(component.rotation));
    return AFRect.from(RectUtil.normalize(box, trimBox));
  }

  /** Where a component of that size and rotation (degrees) must stand to have its centre in that of the box. */
  static getPositionFromBoundingBox(boundingBox: RectLike, rotation: number, size: SizeLike): AFPoint {
    const centre = RectUtil.centerPoint(boundingBox);
    const halfDiagonal = SizeUtil.getDiagonalSize(size) / 2;
    const angle = UnitsUtil.angle2rad(rotation) - Math.atan(SizeUtil.w2h(size));
    return new AFPoint(centre.x + Math.sin(angle) * halfDiagonal, centre.y - Math.cos(angle) * halfDiagonal);
  }

  /**
   * The slide's components of which at least that share lies within the rectangle. What sticks out of the slide on the
   * right or below doesn't count; rotation isn't considered.
   */
  static getComponentsOfSlideBoundingRect(slide: SlideData, rect: RectLike, threshold = 0.9): CompData[] {
    return slide.components.filter((component) => VarnelComponentGeometryUtil.isWithinRect(component, rect, threshold));
  }

  /** The same test for one box on the slide. */
  static isWithinRect({ x, y, width, height }: RectLike, rect: RectLike, threshold = 0.9): boolean {
    const onSlide = {
      x: Math.max(x, 0),
      y: Math.max(y, 0),
      width: Math.min(1 - x, width),
      height: Math.min(1 - y, height),
    };
    return GeometryUtil.getRectsIntersectionSolution(rect, onSlide) >= threshold;
  }
}
