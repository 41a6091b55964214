import { VarnelLabelUtil } from '@/engine/assets/VarnelLabelUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ContentImageBorderUtils, type ImageRectBorder } from '@/engine/geometry/ContentImageBorderUtils';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import { AutoScaleToBleedboxUtils, type WorkspaceEdges } from './AutoScaleToBleedboxUtils';

/** By component id, as they were before anything adapted the presentation to its new pages. */
export type RectsBeforeAutoScaling = ReadonlyMap<string, RectLike>;

type SnapEdge = (previous: WorkspaceEdges, current: WorkspaceEdges, rectBefore: RectLike, rect: RectLike) => void;

/** Keeps what reached into the bleed reaching to its end, or the trimmed page shows a white line. */
export class AutoScaleToBleedboxActions {
  static scaleSlideComps(
    slide: SlideData,
    previous: WorkspaceEdges,
    current: WorkspaceEdges,
    rectsBefore: RectsBeforeAutoScaling,
    presentation: PresentationModel,
    isEdgeChosen: boolean,
  ): void {
    const previousPage = { width: previous.contentRectWidth, height: previous.contentRectHeight };
    const getOverhang = (rect: RectLike) =>
      ContentImageBorderUtils.getOverhangMM(RectUtil.$scale(rect, previousPage), previousPage);
    const { TOLERANCE_MM } = ContentImageBorderUtils;

    slide.components.forEach((component) => {
      let rectBefore = rectsBefore.get(component.id);
      // Words cover nothing there, and would no longer be centred.
      const isText = VarnelLabelUtil.isVarnelLabelComponent(component);
      if (component.rotation !== 0 || isText || !rectBefore) return;
      if (component.coordinateType === CompCoordinateType.BLEED_BOX) {
        // It follows the bleed box by itself, but a side that ends with the front must not.
        rectBefore = AutoScaleToBleedboxUtils.measureInTrimBox(rectBefore, previous);
        const endsWithFront = Object.values(getOverhang(rectBefore)).some((side) => Math.abs(side) < TOLERANCE_MM);
        if (!isEdgeChosen || !endsWithFront) return;
        component.coordinateType = CompCoordinateType.CONTENT_BOX;
        CompGeometryActions.changeRect(component, rectBefore, presentation);
      }
      const rect = RectUtil.from(component);
      const overhang = getOverhang(rectBefore);
      for (const [side, snap] of snapsInOrder) {
        // What ends with the front would cover the edge that the customer chooses.
        if (isEdgeChosen && overhang[side] < TOLERANCE_MM) continue;
        snap(previous, current, rectBefore, rect);
      }
      CompGeometryActions.changeRect(component, rect, presentation);
    });
  }

  // Each of these moves one edge of `rect`, which starts as the component's present rectangle.

  static scaleIfCompShouldBeAttractedToTopEdge: SnapEdge = (previous, current, rectBefore, rect) => {
    if (!AutoScaleToBleedboxUtils.shouldCompBeSnappedToTopEdgeOfBleedbox(rectBefore, previous, current)) return;
    const edge = AutoScaleToBleedboxUtils.calculateRelativeBleedboxTopEdge(current);
    rect.height += Math.abs(edge) - Math.abs(rect.y);
    rect.y = edge;
  };

  static scaleIfCompShouldBeAttractedToBottomEdge: SnapEdge = (previous, current, rectBefore, rect) => {
    if (!AutoScaleToBleedboxUtils.shouldCompBeSnappedToBottomEdgeOfBleedbox(rectBefore, previous, current)) return;
    const edge = AutoScaleToBleedboxUtils.calculateRelativeBleedboxBottomEdge(current);
    rect.height += Math.abs(edge) - Math.abs(rect.y + rect.height);
  };

  static scaleIfCompShouldBeAttractedToLeftEdge: SnapEdge = (previous, current, rectBefore, rect) => {
    if (!AutoScaleToBleedboxUtils.shouldCompBeSnappedToLeftEdgeOfBleedbox(rectBefore, previous, current)) return;
    const edge = AutoScaleToBleedboxUtils.calculateRelativeBleedboxLeftEdge(current);
    rect.width += Math.abs(edge) - Math.abs(rect.x);
    rect.x = edge;
  };

  static scaleIfCompShouldBeAttractedToRightEdge: SnapEdge = (previous, current, rectBefore, rect) => {
    if (!AutoScaleToBleedboxUtils.shouldCompBeSnappedToRightEdgeOfBleedbox(rectBefore, previous, current)) return;
    const edge = AutoScaleToBleedboxUtils.calculateRelativeBleedboxRightEdge(current);
    rect.width += Math.abs(edge) - Math.abs(rect.x + rect.width);
  };
}

/** The far edges start from what the near ones leave. */
const snapsInOrder: readonly (readonly [side: keyof ImageRectBorder, SnapEdge])[] = [
  ['top', AutoScaleToBleedboxActions.scaleIfCompShouldBeAttractedToTopEdge],
  ['bottom', AutoScaleToBleedboxActions.scaleIfCompShouldBeAttractedToBottomEdge],
  ['left', AutoScaleToBleedboxActions.scaleIfCompShouldBeAttractedToLeftEdge],
  ['right', AutoScaleToBleedboxActions.scaleIfCompShouldBeAttractedToRightEdge],
];
