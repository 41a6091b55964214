import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import type { LayoutPartData } from '@/engine/smart/records/SlideLayoutData';
import { getPhotoSlots } from './SlideLayoutModification';
import { DEFAULT_DPI } from './SmartOrnamentData';

/** What is known of a frame image. */
export interface ComplexFrameData {
  /** How far the frame reaches beyond the photo. */
  framePhotoGapMM: number;
  frameToSlideDiagonalRatio: number | null;
}

interface ResizedSlot {
  slot: ContentImageData;
  /** How far the frame reaches beyond the photo, in fractions of the page. */
  border: SizeLike;
}

/** The edges of all framed photos, in fractions of the page. */
interface Bounds {
  minX: number;
  minY: number;
  maxX: number;
  maxY: number;
}

/** Distances from an edge between these are evened out. */
const ALIGN_THRESHOLD = 0.02;
const NO_DISTANCE = 0.000001;

/** Shrinks photos so that their frame images keep clear of each other, and lines the frames up again. */
export function resizeSlotsForFrames(
  part: LayoutPartData,
  pageSizePx: SizeLike,
  getFrame: (ornament: ContentImageOrnament | null) => ComplexFrameData | undefined,
): void {
  const ornaments = part.layoutAssigment?.contentImagesBoundingRect?.contentImagesOrnaments ?? [];
  const slots = getPhotoSlots(part);
  const desiredGap = getDesiredGap(part);
  const bounds: Bounds = {
    minX: part.workspaceName === 'primaryWorkspaceContentImagesRect' ? 0.5 : 1,
    minY: 1,
    maxX: part.workspaceName === 'secondaryWorkspaceContentImagesRect' ? 0.5 : 0,
    maxY: 0,
  };
  const resized: ResizedSlot[] = [];
  ornaments.forEach((ornament, index) => {
    const slot = slots[index];
    const frame = getFrame(ornament);
    const distance = slot && part.ciIdToClosestCIDistance?.get(slot.id);
    if (!ornament || !frame || !distance || !canBeResized(slot, frame, pageSizePx)) return;
    const room = { width: distance.width - frame.framePhotoGapMM, height: distance.height - frame.framePhotoGapMM };
    const border = getBorder(slot, frame, ornament.dpi || DEFAULT_DPI, pageSizePx);
    makeRoom(slot, border, room, desiredGap);
    bounds.minX = Math.min(bounds.minX, slot.x - border.width);
    bounds.minY = Math.min(bounds.minY, slot.y - border.height);
    bounds.maxX = Math.max(bounds.maxX, slot.x + slot.width + border.width);
    bounds.maxY = Math.max(bounds.maxY, slot.y + slot.height + border.height);
    resized.push({ slot, border });
  });
  if (resized.length > 1) alignComponentsWithFrames(resized, bounds);
}

/** In millimetres. */
function getDesiredGap({ layoutAssigment, ciIdToClosestCIDistance }: LayoutPartData): SizeLike {
  const rect = layoutAssigment?.contentImagesBoundingRect;
  const distances = [...(ciIdToClosestCIDistance?.values() ?? [])];
  if (distances.length <= 1) {
    const margin = Math.max(rect?.dynamicLayoutMarginMM ?? 0, 0);
    return { width: margin, height: margin };
  }
  const gap = rect?.dynamicLayoutPhotosGapMM ?? 0;
  const half = (side: keyof SizeLike) =>
    Math.max(distances.reduce((sum, distance) => sum + distance[side], 0) / (distances.length + 1), gap) / 2;
  return { width: half('width'), height: half('height') };
}

/** Pixels are compared with millimetres here, so that only slots of a few pixels are left alone. */
function canBeResized(slot: RectLike, { framePhotoGapMM }: ComplexFrameData, pageSizePx: SizeLike): boolean {
  const shorterSide = Math.min(slot.width * pageSizePx.width, slot.height * pageSizePx.height);
  return framePhotoGapMM > 0 && shorterSide > 4 * framePhotoGapMM;
}

/** Frames are drawn in proportion to their photo, and a tilted one takes more room. */
function getBorder(slot: ContentImageData, frame: ComplexFrameData, dpi: number, pageSizePx: SizeLike): SizeLike {
  const tilt = Math.min(360 - slot.rotation, slot.rotation) % 45;
  const rotationFactor = 1 + (8 * tilt) / (Math.SQRT2 * 360);
  const gapPx = UnitsUtil.mm2px(frame.framePhotoGapMM, dpi) * rotationFactor;
  const halfDiagonal = SizeUtil.getDiagonalSize(slot) / 2;
  const scale = halfDiagonal / (frame.frameToSlideDiagonalRatio || halfDiagonal);
  return { width: (gapPx / pageSizePx.width) * scale, height: (gapPx / pageSizePx.height) * scale };
}

/** Takes the border off the photo on each axis that is short of room, and in part where there is some. */
function makeRoom(slot: ContentImageData, border: SizeLike, room: SizeLike, desiredGap: SizeLike): void {
  for (const [side, start] of [
    ['width', 'x'],
    ['height', 'y'],
  ] as const) {
    if (room[side] >= desiredGap[side]) continue;
    if (room[side] > 0) border[side] *= room[side] / desiredGap[side];
    // A frame can be so thick that nothing would be left of the photo.
    if (slot[side] <= 2 * border[side]) continue;
    slot[side] -= 2 * border[side];
    slot[start] += border[side];
  }
}

/** Frames that nearly reach the outer edges of the group are stretched to them. */
function alignComponentsWithFrames(resized: readonly ResizedSlot[], bounds: Bounds): void {
  for (const { slot, border } of resized) {
    if (slot.rotation !== 0) continue;
    const right = slot.x + slot.width;
    const bottom = slot.y + slot.height;
    const shiftX = getNearShift(slot.x - (bounds.minX + border.width), border.width, slot.x);
    const shiftY = getNearShift(slot.y - (bounds.minY + border.height), border.height, slot.y);
    slot.width += getFarGrowth(bounds.maxX - (right + border.width), border.width, right, shiftX);
    slot.height += getFarGrowth(bounds.maxY - (bottom + border.height), border.height, bottom, shiftY);
    slot.x -= shiftX;
    slot.y -= shiftY;
  }
}

const isNearEdge = (distance: number) => distance > NO_DISTANCE && distance < ALIGN_THRESHOLD;

function getNearShift(distance: number, border: number, start: number): number {
  if (!isNearEdge(distance)) return 0;
  const shift = Math.abs(distance - border);
  return shift < distance ? shift : distance * ((start - border) / start) + NO_DISTANCE / 2;
}

function getFarGrowth(distance: number, border: number, end: number, nearShift: number): number {
  if (!isNearEdge(distance)) return 0;
  const growth = Math.abs(distance + nearShift - border);
  return growth < distance ? growth : ((distance + nearShift) * (end - border)) / end + NO_DISTANCE / 2;
}
