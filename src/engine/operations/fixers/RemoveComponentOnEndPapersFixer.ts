/*
 * Empties the glued half of the given slides: the primary half of the first end page and the
 * secondary half of the last. The background loses its file, and the components that lie wholly in
 * that half are removed by id. Slides that are no end pages are passed over.
 */
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AddRemoveComponentRawAction } from '@/engine/operations/components/AddRemoveComponentRawAction';
import { BasePresentationFixer } from './BasePresentationFixer';
import type { FixerResult } from './FixingSummary';

/** Clears the halves of a book's first and last spread that are glued to the cover. */
export class RemoveComponentOnEndPapersFixer extends BasePresentationFixer {
  /**
   * The caller chooses the slides, so a run can be limited to some of them. The document still
   * comes from setup.
   */
  constructor(private readonly slides: readonly SlideData[]) {
    super();
  }

  fix(): FixerResult {
    for (const slide of this.slides) this.clearEndPaper(slide, this.getAppModels());
    return this.getResultToReturn();
  }

  private clearEndPaper(slide: SlideData, appModels: EditorSegments): void {
    const part = gluedPartOf(slide, appModels);
    if (!part) return;
    // One picture over the whole spread belongs to the page beside the end paper, too.
    const isShared = part === WorkspacePart.PRIMARY && slide.background.applyPrimaryBackgroundToFullPage;
    // Only the file is taken away; the image object stays, so the slide keeps a background for
    // both halves.
    if (!isShared) slide.background.getBackgroundImage(part).fileData = null;
    const components = SlideUtil.getComponentsThatAreOnlyWholeInWorkspacePart(slide, part, appModels);
    for (const { id } of components) AddRemoveComponentRawAction.remove(id, true, appModels);
    if (components.length === 0) return;
    this.log(`removed components from end paper\n${components.map(({ id }) => id).join('\n')}`);
  }
}

function gluedPartOf({ id }: SlideData, appModels: EditorSegments): WorkspacePart | null {
  if (SlidePositionTypeUtil.isFirstEndPage(id, appModels)) return WorkspacePart.PRIMARY;
  // The first end page was ruled out above, so a slide gets one part at most, and null means that
  // nothing is glued.
  return SlidePositionTypeUtil.isLastEndPage(id, appModels) ? WorkspacePart.SECONDARY : null;
}
