import { MetricDimensionsActions } from '@/engine/base/MetricDimensionsActions';
import { RectUtil } from '@/engine/base/RectUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

/** Of a photo, in width or height: less of it on a page is no part of that page's design. */
const SMALLEST_SHARE = 0.1;

/** Cuts the photos of a slide that is half an end paper, where none may lie. */
export function endPhotosAtFold(
  slide: SlideData,
  isEndPaperFirst: boolean,
  split: WorkspaceSplit,
  { presentation }: EditorSegments,
): void {
  const [start, length] = split === WorkspaceSplit.VERTICAL ? (['y', 'height'] as const) : (['x', 'width'] as const);
  for (const slot of slide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE)) {
    const before = 0.5 - slot[start];
    const behind = slot[length] - before;
    if (before <= 0 || behind <= 0) continue;
    const isOnPage = (isEndPaperFirst ? behind : before) >= slot[length] * SMALLEST_SHARE;
    const keepsBehind = isOnPage === isEndPaperFirst;
    const rect = RectUtil.clone(slot);
    if (keepsBehind) rect[start] = 0.5;
    rect[length] = keepsBehind ? behind : before;
    CompGeometryActions.changeRect(slot, rect, presentation);
    MetricDimensionsActions.removeEdgeDimensions(slot);
  }
}
