import type { RectRecord } from '@/common/Rect';
import type { Face } from './types';

/** Below it, flowers, rocks and blurred leaves are taken for faces, too. */
const sure = 0.7;

const areTouching = (one: RectRecord, other: RectRecord): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;

const clamp = (value: number): number => Math.min(1, Math.max(0, value));

/** By so many of its own widths on each side, and of its own heights. What lies beyond the photo is left out. */
function enlarge({ x, y, width, height }: RectRecord, beside: number, above: number, below: number): RectRecord {
  const [left, top] = [clamp(x - width * beside), clamp(y - height * above)];
  return {
    x: left,
    y: top,
    width: clamp(x + width * (1 + beside)) - left,
    height: clamp(y + height * (1 + below)) - top,
  };
}

/**
 * The most important first: all faces, the heads around them, these down to the chest, and what else stands out. A face
 * that isn't sure counts only where something does.
 */
export function rankRegions(found: readonly Face[], standingOut: readonly RectRecord[]): RectRecord[] {
  const faces = found.filter((face) => face.certainty >= sure || standingOut.some((box) => areTouching(face, box)));
  return [
    ...faces.map((face) => enlarge(face, 0, 0, 0)),
    ...faces.map((face) => enlarge(face, 0.25, 0.5, 0.1)),
    ...faces.map((face) => enlarge(face, 0.25, 0.5, 2)),
    ...standingOut,
  ];
}
