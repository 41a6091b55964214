import { Rect } from '@/common/Rect';
import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { RectUtil } from '@/engine/base/RectUtil';
import { ContentImageBorderUtils } from '@/engine/geometry/ContentImageBorderUtils';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';

/**
 * For a canvas whose photo goes on round the edges. Where a slot ends at one, the crop leaves out as much of the photo as
 * the lab folds over.
 */
export function leaveRoomAtEdges(crop: Rect, slot: ComponentFrame, { contentRectMM, bleedBox }: WorkspacePage): Rect {
  if (!contentRectMM || !(slot.width > 0 && slot.height > 0)) return crop;
  const { width, height } = contentRectMM;
  const box = RectUtil.scale(VarnelComponentGeometryUtil.getUprightBox(slot, contentRectMM), contentRectMM);
  const { left, top, right, bottom } = ContentImageBorderUtils.getBorderAtEdges(box, slot.rotation, contentRectMM, {
    left: -bleedBox.x * width,
    top: -bleedBox.y * height,
    right: (bleedBox.x + bleedBox.width - 1) * width,
    bottom: (bleedBox.y + bleedBox.height - 1) * height,
  });
  const slotWidth = slot.width * width;
  const slotHeight = slot.height * height;
  /** How much larger the part of the photo is that the lab uses. */
  const across = (slotWidth + left + right) / slotWidth;
  const down = (slotHeight + top + bottom) / slotHeight;
  const used = ContentImageImageRectActions.fitInImage({
    x: crop.x - (crop.width * left) / slotWidth,
    y: crop.y - (crop.height * top) / slotHeight,
    width: crop.width * across,
    height: crop.height * down,
  });
  const size = { width: used.width / across, height: used.height / down };
  return Rect.create({
    x: used.x + (size.width * left) / slotWidth,
    y: used.y + (size.height * top) / slotHeight,
    ...size,
  });
}
