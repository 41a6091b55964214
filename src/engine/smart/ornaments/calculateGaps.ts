import type { SizeLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import type { LayoutPartData } from '@/engine/smart/records/SlideLayoutData';

/** Measures how much room the components of a collage have round them. The size is that of the page, in millimetres. */
export function calculateGaps(part: LayoutPartData, pageSize: SizeLike): void {
  const components = part.layoutComponents ?? [];
  const halfGap = (part.layoutAssigment?.contentImagesBoundingRect?.dynamicLayoutPhotosGapMM ?? 0) / 2;
  const rects = components.map((component) => RectUtil.$scale(component, pageSize));
  // The narrowest gap so far, of all components: each one's room is limited by those before it, too.
  const smallest = { width: pageSize.width, height: pageSize.height };
  const distances = new Map<string, SizeLike>();
  rects.forEach((rect, index) => {
    for (const other of rects) {
      if (other === rect) continue;
      const distance = RectUtil.getManhattanDistanceBetweenRects(rect, other);
      if (distance.width > 0) smallest.width = Math.min(smallest.width, distance.width - halfGap);
      if (distance.height > 0) smallest.height = Math.min(smallest.height, distance.height - halfGap);
    }
    const across = Math.min(rect.x, pageSize.width - rect.width - rect.x);
    const down = Math.min(rect.y, pageSize.height - rect.height - rect.y);
    distances.set(components[index]!.id, {
      width: Math.min(smallest.width, across) - halfGap,
      height: Math.min(smallest.height, down) - halfGap,
    });
  });
  part.ciIdToClosestCIDistance = distances;
  if ((part.layoutPhotosData?.length ?? 0) > 1) part.smallestGapBetweenContentImages = smallest;
}
