import { ProjectTypeUtil } from '@/engine/geometry/ProjectTypeUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';

export class AutoCreationUtil {
  /** The slide that stands for the whole block when photo resolutions are judged. */
  static getExemplarySlideIdx({ project }: EditorSegments): number {
    const hasOnePart = ProjectTypeUtil.isCoverOnlyBook(project) || ProjectTypeUtil.isBlockOnlyBook(project);
    return (hasOnePart ? 0 : 1) + (SlidePositionTypeUtil.areEndPapersInUse(project) ? 1 : 0);
  }
}
