import type { RectRecord } from '@/common/Rect';
import { Corner } from '@/editor/kinds/Corner';
import { GeometryUtil } from '@/editor/util/GeometryUtil';
import { ImageEditorConstants } from '@/editor/util/ImageEditorConstants';
import { ImageEditorUtil } from '@/editor/util/ImageEditorUtil';
import { SizeUtil } from '@/editor/util/SizeUtil';
import type { PointLike, SizeLike } from '@/engine/base/geometryTypes';

/** Where photo and crop lie, in points. */
export interface CropLayout {
  /** The whole photo after its quarter turns, in the view. */
  readonly photo: RectRecord;
  /** The crop, counted from the photo's top-left corner. */
  readonly crop: RectRecord;
  /** The same crop, in the view. */
  readonly frame: RectRecord;
}

/** The frame as large as the view allows, and the photo around it so that it shows `part`, in fractions of the photo. */
export function showPart(part: RectRecord, ratio: number, view: SizeLike): CropLayout {
  const frame = GeometryUtil.getMaxAlignedRectInBoundSize(ratio, view);
  const width = frame.width / part.width;
  const height = frame.height / part.height;
  const crop = { x: width * part.x, y: height * part.y, width: frame.width, height: frame.height };
  return { photo: { x: frame.x - crop.x, y: frame.y - crop.y, width, height }, crop, frame };
}

/** The largest crop of that ratio from the middle of a photo of which only the shape counts. */
export function showMiddle(photo: SizeLike, ratio: number, view: SizeLike): CropLayout {
  const frame = GeometryUtil.getMaxAlignedRectInBoundSize(ratio, view);
  const filling = GeometryUtil.getFillCentredRectInBoundSize(SizeUtil.w2h(photo), { ...frame });
  return {
    photo: { ...filling, x: filling.x + frame.x, y: filling.y + frame.y },
    crop: GeometryUtil.getMaxAlignedRectInBoundSize(ratio, filling),
    frame,
  };
}

interface Movement {
  /** Since the fingers came down. */
  readonly translation: PointLike;
  readonly scale: number;
  /** What the fingers hold, counted from the photo's middle. It stays under them. */
  readonly distanceFromCenter: SizeLike;
}

/** Moves and zooms the photo under a frame that stands still and is always filled. */
export function movePhoto({ photo, crop, frame }: CropLayout, movement: Movement): CropLayout {
  const { translation, distanceFromCenter } = movement;
  const scale = Math.max(movement.scale, crop.width / photo.width, crop.height / photo.height);
  const width = photo.width * scale;
  const height = photo.height * scale;
  const wanted = {
    x: crop.x - translation.x + (photo.width / 2 + distanceFromCenter.width) * (scale - 1),
    y: crop.y - translation.y + (photo.height / 2 + distanceFromCenter.height) * (scale - 1),
  };
  const x = Math.min(Math.max(wanted.x, 0), width - crop.width);
  const y = Math.min(Math.max(wanted.y, 0), height - crop.height);
  return {
    photo: { x: photo.x + crop.x - x, y: photo.y + crop.y - y, width, height },
    crop: { ...crop, x, y },
    frame,
  };
}

/** Drags a corner of the crop along its diagonal. */
export function resizeCrop({ photo, crop, frame }: CropLayout, corner: Corner, translation: PointLike): CropLayout {
  const isLeft = corner === Corner.LEFT_TOP || corner === Corner.LEFT_BOTTOM;
  const isTop = corner === Corner.LEFT_TOP || corner === Corner.RIGHT_TOP;
  const { MIN_WIDTH, MIN_HEIGHT } = ImageEditorConstants;
  const ratio = SizeUtil.w2h(crop);
  const roomX = isLeft ? crop.x : photo.width - (crop.x + crop.width);
  const roomY = isTop ? crop.y : photo.height - (crop.y + crop.height);
  const wanted = ImageEditorUtil.getMoveDx(
    crop.width,
    crop.height,
    isLeft ? -translation.x : translation.x,
    isTop ? -translation.y : translation.y,
  );
  const possible = Math.min(wanted, roomX, roomY * ratio);
  // A crop that is smaller already, as in a slot much wider than high, can only grow.
  const smallest = Math.min(0, Math.max(MIN_WIDTH - crop.width, (MIN_HEIGHT - crop.height) * ratio));
  const wider = Math.max(possible, smallest);
  const higher = wider / ratio;
  const grow = ({ x, y, width, height }: RectRecord): RectRecord => ({
    x: isLeft ? x - wider : x,
    y: isTop ? y - higher : y,
    width: width + wider,
    height: height + higher,
  });
  return { photo, crop: grow(crop), frame: grow(frame) };
}
