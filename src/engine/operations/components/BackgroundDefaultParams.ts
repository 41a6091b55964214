/*
 * Works out the default rectangle of a slide's background from the workspace part, the slide's
 * split and whether the primary background covers the full page. It changes nothing on the slide.
 */
import { Rect } from '@/engine/base/Rect';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

export class BackgroundDefaultParams {
  /** Where the part's background lies, in fractions of the bleed box. Empty for a part that has no background. */
  static getSizeRect(
    slide: SlideData | null | undefined,
    workspacePart: WorkspacePart,
    appModels: EditorSegments,
  ): Rect {
    if (!slide || !workspacePart) return new Rect();
    const isPrimary = workspacePart === WorkspacePart.PRIMARY;
    // Comes before the split is looked up, because a full-page primary background ignores it.
    if (isPrimary && slide.background.applyPrimaryBackgroundToFullPage) return new Rect(0, 0, 1, 1);
    const split = WorkspaceSplitUtil.getWorkspaceSplit(slide.id, appModels);
    // On a split slide just the two halves have a background, so a part such as 'both' gets an
    // empty rectangle. A joined slide goes on to the lookup with whichever part was given.
    if (split !== WorkspaceSplit.JOINED && !isPrimary && workspacePart !== WorkspacePart.SECONDARY) return new Rect();
    return WorkspaceSplitUtil.getWorkspaceRectArea(workspacePart, split);
  }
}
