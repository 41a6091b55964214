import { AFRect } from '@/engine/base/AFRect';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { Rect } from '@/engine/base/Rect';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { CompGeometryActions } from './CompGeometryActions';
import { SlideUtil } from './SlideUtil';

export class ComponentDataUtil {
  /** Measured from the corner of the page box that the component's coordinates refer to. */
  static getCompDataMMRect(component: CompData, appModels: EditorSegments): AFRect {
    const slide = component.getSlide(appModels);
    const page = slide && WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
    if (!page) throw new Error('WorkspacePageData not found');
    return ComponentDataUtil.getComponentRectMM(component, component.getCoordinatesRectMM(page));
  }

  static getComponentRectMM({ x, y, width, height }: CompData, coordinatesRectMM: SizeLike): AFRect {
    const { width: across, height: down } = coordinatesRectMM;
    return new AFRect(x * across, y * down, width * across, height * down);
  }

  /** Before its turn, from the corner of the trim box, whichever box the component's coordinates refer to. */
  static getRectOnPageMM(component: CompData, page: WorkspacePageData): AFRect {
    const coordinates = component.getCoordinatesRectMM(page);
    const rect = ComponentDataUtil.getComponentRectMM(component, coordinates);
    rect.x += coordinates.x;
    rect.y += coordinates.y;
    return rect;
  }

  /** The upright box round that rectangle when it is turned. */
  static getBoxOnPageMM(component: CompData, page: WorkspacePageData): Rect {
    const rect = ComponentDataUtil.getRectOnPageMM(component, page);
    return GeometryUtil.getRectBoundingBox(rect, UnitsUtil.angle2rad(component.rotation));
  }

  /** Whether one covers some of the other on the paper. Less than a tenth of a millimetre is taken for rounding. */
  static areOverlapping(a: CompData, b: CompData, page: WorkspacePageData): boolean {
    const placeOf = (component: CompData) => ({
      rect: ComponentDataUtil.getRectOnPageMM(component, page),
      radians: UnitsUtil.angle2rad(component.rotation),
    });
    return GeometryUtil.getTurnedRectsOverlap(placeOf(a), placeOf(b)) > 0.1;
  }

  /** Makes the component `ratio` times as high as it is wide on the paper. */
  static changeComponentHeightToFitRatio<T extends CompData>(
    component: T,
    ratio: number,
    slideId: string,
    appModels: EditorSegments,
  ): T {
    const slide = appModels.presentation.getSlide(slideId);
    if (!slide) throw new Error('SlideData not found');
    const page = slide.getRenderSize(false, appModels);
    const height = (component.width * ratio) / (page.height / page.width);
    CompGeometryActions.changeSize(component, { height }, appModels.presentation);
    return component;
  }

  static isComponentStateLocked({ state }: CompData): boolean {
    return state === SlideCompState.LOCKED;
  }

  static isCalendarComp(type: string): boolean {
    return type === SlideCompType.CALENDAR || type === SlideCompType.CALENDAR_WEEK;
  }

  /** Moves a component that is about to be added off those that it would hide exactly. */
  static setNewPositionsForNewComponents(
    component: CompData,
    slideId: string | null | undefined,
    appModels: EditorSegments,
  ): void {
    const { presentation } = appModels;
    const offset = SlideUtil.getNewComponentOffsetForSlide(slideId || presentation.selectedSlideId, appModels);
    const slide = slideId ? presentation.getSlide(slideId) : undefined;
    const others: Iterable<CompData> = slide ? [...slide.components, ...slide.groups] : presentation.globalComponents;
    // One pass: those further up are compared with the position that the component has by then.
    for (const other of others) {
      const { x, y } = component;
      if (x !== other.x || y !== other.y) continue;
      const direction = x + offset.x > 1 || y + offset.y > 1 ? -1 : 1;
      CompGeometryActions.changePosition(component, { x: x + direction * offset.x, y: y + direction * offset.y });
    }
  }
}
