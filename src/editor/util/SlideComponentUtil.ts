import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { PagePosition } from '@/editor/kinds/PagePosition';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';

interface Point {
  readonly x: number;
  readonly y: number;
}

interface Vertices {
  readonly topLeft: Point;
  readonly topRight: Point;
  readonly bottomLeft: Point;
  readonly bottomRight: Point;
}

const middle = 0.5;

export const SlideComponentUtil = {
  /** A component that touches the middle from the left counts as lying on both pages. */
  getPagePosition(split: WorkspaceSplit, { x, y, width, height, rotation }: ComponentFrame): PagePosition {
    if (split !== WorkspaceSplit.HORIZONTAL && split !== WorkspaceSplit.VERTICAL) return 'full';
    const vertices = SlideComponentUtil.calculateRotatedRectangleVertices({ x, y }, width, height, rotation);
    const corners = Object.values(vertices) as readonly Point[];
    if (split === WorkspaceSplit.HORIZONTAL) {
      if (corners.every((corner) => corner.x >= middle)) return 'right';
      return corners.every((corner) => corner.x < middle) ? 'left' : 'both';
    }
    if (corners.every((corner) => corner.y >= middle)) return 'bottom';
    return corners.every((corner) => corner.y < middle) ? 'top' : 'both';
  },

  /** Of a rectangle that is turned about its top-left corner, in degrees clockwise. */
  calculateRotatedRectangleVertices(topLeft: Point, width: number, height: number, rotation = 0): Vertices {
    const angle = (rotation * Math.PI) / 180;
    // Without a turn the corners stay exact.
    const [sin, cos] = rotation === 0 ? [0, 1] : [Math.sin(angle), Math.cos(angle)];
    const turn = (dx: number, dy: number): Point => ({
      x: topLeft.x + dx * cos - dy * sin,
      y: topLeft.y + dx * sin + dy * cos,
    });
    return { topLeft, topRight: turn(width, 0), bottomLeft: turn(0, height), bottomRight: turn(width, height) };
  },
};
