import type { RectLike } from '@/engine/base/geometryTypes';
import { NumberUtil } from '@/engine/base/NumberUtil';

/** Where a page's bleed ends, in millimetres from the top-left corner of its trim box. */
export interface WorkspaceEdges {
  bleedboxTopEdge: number;
  bleedboxBottomEdge: number;
  bleedboxLeftEdge: number;
  bleedboxRightEdge: number;
  /** The size of the trim box. */
  contentRectWidth: number;
  contentRectHeight: number;
}

type MaybeRect = RectLike | null | undefined;

/** Tells which edges of a component reach into the bleed. Components are in fractions of the trim box. */
export class AutoScaleToBleedboxUtils {
  static calculatePreviousAndCurrentWorkspaceDimensions(
    oldBleedBoxMM: MaybeRect,
    newBleedBoxMM: MaybeRect,
    oldContentRectMM: MaybeRect,
    newContentRectMM: MaybeRect,
  ): [previous: WorkspaceEdges, current: WorkspaceEdges] | [] {
    if (!oldBleedBoxMM || !newBleedBoxMM || !oldContentRectMM || !newContentRectMM) return [];
    return [edgesOf(oldBleedBoxMM, oldContentRectMM), edgesOf(newBleedBoxMM, newContentRectMM)];
  }

  /** From fractions of the bleed box to those of the trim box. */
  static measureInTrimBox(rect: RectLike, page: WorkspaceEdges): RectLike {
    const { bleedboxLeftEdge: left, bleedboxTopEdge: top, contentRectWidth, contentRectHeight } = page;
    const across = (page.bleedboxRightEdge - left) / contentRectWidth;
    const down = (page.bleedboxBottomEdge - top) / contentRectHeight;
    return {
      x: left / contentRectWidth + rect.x * across,
      y: top / contentRectHeight + rect.y * down,
      width: rect.width * across,
      height: rect.height * down,
    };
  }

  /** To a tenth of a millimetre: a smaller gap to the edge is nobody's intention. */
  static roundPositionOrEdge(a: number, b: number): [number, number] {
    return [NumberUtil.round(a, 1), NumberUtil.round(b, 1)];
  }

  static shouldCompBeSnappedToTopEdgeOfBleedbox(
    { y }: RectLike,
    previous: WorkspaceEdges,
    current: WorkspaceEdges,
  ): boolean {
    return [previous, current].some((page) => isBefore(y * page.contentRectHeight, page.bleedboxTopEdge));
  }

  static shouldCompBeSnappedToBottomEdgeOfBleedbox(
    { y, height }: RectLike,
    previous: WorkspaceEdges,
    current: WorkspaceEdges,
  ): boolean {
    return [previous, current].some((page) => isBehind(y + height, page.contentRectHeight, page.bleedboxBottomEdge));
  }

  static shouldCompBeSnappedToLeftEdgeOfBleedbox(
    { x }: RectLike,
    previous: WorkspaceEdges,
    current: WorkspaceEdges,
  ): boolean {
    return [previous, current].some((page) => isBefore(x * page.contentRectWidth, page.bleedboxLeftEdge));
  }

  static shouldCompBeSnappedToRightEdgeOfBleedbox(
    { x, width }: RectLike,
    previous: WorkspaceEdges,
    current: WorkspaceEdges,
  ): boolean {
    return [previous, current].some((page) => isBehind(x + width, page.contentRectWidth, page.bleedboxRightEdge));
  }

  static calculateRelativeBleedboxTopEdge({ bleedboxTopEdge, contentRectHeight }: WorkspaceEdges): number {
    return toFraction(bleedboxTopEdge, contentRectHeight);
  }

  static calculateRelativeBleedboxBottomEdge({ bleedboxBottomEdge, contentRectHeight }: WorkspaceEdges): number {
    return toFraction(bleedboxBottomEdge, contentRectHeight);
  }

  static calculateRelativeBleedboxLeftEdge({ bleedboxLeftEdge, contentRectWidth }: WorkspaceEdges): number {
    return toFraction(bleedboxLeftEdge, contentRectWidth);
  }

  static calculateRelativeBleedboxRightEdge({ bleedboxRightEdge, contentRectWidth }: WorkspaceEdges): number {
    return toFraction(bleedboxRightEdge, contentRectWidth);
  }
}

function edgesOf(bleedBox: RectLike, contentRect: RectLike): WorkspaceEdges {
  return {
    bleedboxTopEdge: bleedBox.y,
    bleedboxBottomEdge: bleedBox.y + bleedBox.height,
    bleedboxLeftEdge: bleedBox.x,
    bleedboxRightEdge: bleedBox.x + bleedBox.width,
    contentRectWidth: contentRect.width,
    contentRectHeight: contentRect.height,
  };
}

/** In the bleed at the top or at the left, or on the trim line. */
function isBefore(positionMM: number, bleedEdgeMM: number): boolean {
  const [position, edge] = AutoScaleToBleedboxUtils.roundPositionOrEdge(positionMM, bleedEdgeMM);
  return edge <= position && position <= 0;
}

/** In the bleed at the bottom or at the right, or on the trim line. */
function isBehind(fraction: number, trimSizeMM: number, bleedEdgeMM: number): boolean {
  const [position, edge] = AutoScaleToBleedboxUtils.roundPositionOrEdge(fraction * trimSizeMM, bleedEdgeMM);
  return trimSizeMM <= position && position <= edge;
}

function toFraction(edgeMM: number, trimSizeMM: number): number {
  return NumberUtil.round(edgeMM / trimSizeMM, 12);
}
