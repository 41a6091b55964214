/*
 * Collects, slide by slide, where the print engine puts the components and the texts of calendars.
 * Component boxes come in millimetres and calendar texts in pixels, and each is divided by the
 * page's content area in the same unit. Both thus become fractions of one slide, which can be
 * compared with a drawing of any size. The outer array keeps the order of the slides, so a slide's
 * index finds its places.
 */
import type { EditorStore } from '@/editor/store/EditorStore';
import { getSegments } from '@/editor/util/getSegments';
import type { RectLike } from '@/engine/base/geometryTypes';
import { CalendarElementsTypes } from '@/engine/constants/CalendarElementsTypes';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { GlobalComponentUtil } from '@/engine/lookup/GlobalComponentUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import { YolCalendarElements } from '@/engine/operations/calendar/YolCalendarElements';

export interface PrintedPlace {
  readonly id: string;
  readonly type: string;
  /** In degrees. */
  readonly rotation: number;
  /** The upright box round the component, in fractions of the trimmed slide. */
  readonly box: RectLike;
  /** The same of each text of a calendar. */
  readonly texts: readonly RectLike[];
}

/** Where the engine puts all that stands on the slides of the open project. */
export function findPrintedPlaces(editorStore: EditorStore): PrintedPlace[][] {
  const segments = getSegments(editorStore);
  const { presentation } = segments;
  return presentation.slides.map((slide, slideIndex) => {
    const page = WorkspacePageUtil.getWorkspacePage(slide.id, segments)!;
    const { width, height } = page.contentRectMM!;
    const print = page.contentRectPX!;
    const findTexts = ({ id, type, x, y }: CompData): RectLike[] =>
      type === SlideCompType.CALENDAR
        ? new YolCalendarElements(segments)
            .calculateCalendarElementsForSlide(slideIndex, print.width, print.height, id)
            .elements.flatMap((element) => {
              // Grids and missing elements are dropped, so the texts are numbered without gaps.
              if (!element || element.type === CalendarElementsTypes.GRID) return [];
              const rect = element.realSizeRectPx;
              // An element is placed relative to its calendar, so the calendar's own fractions are
              // added: x 0.1 and a text at 50 of 500 pixels give 0.2.
              return {
                x: x + rect.x / print.width,
                y: y + rect.y / print.height,
                width: rect.width / print.width,
                height: rect.height / print.height,
              };
            })
        : [];
    const global = presentation.globalComponents.filter((component) =>
      GlobalComponentUtil.isGlobalCompOnSlide(component, slide.id, segments),
    );
    // The slide's own components come first, the global ones after them. The test in pages.e2e.ts
    // pairs this list with the drawn elements by index, so the order matters.
    return [...slide.components, ...global].map((component) => {
      const box = ComponentDataUtil.getBoxOnPageMM(component, page);
      return {
        id: component.id,
        type: component.type,
        rotation: component.rotation,
        texts: findTexts(component),
        box: { x: box.x / width, y: box.y / height, width: box.width / width, height: box.height / height },
      };
    });
  });
}
