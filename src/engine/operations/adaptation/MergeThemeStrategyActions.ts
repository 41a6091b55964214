import { SG } from '@/engine/base/SG';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { RemoveComponentOnEndPapersFixer } from '@/engine/operations/fixers/RemoveComponentOnEndPapersFixer';
import { MergeThemeComponentActions } from './MergeThemeComponentActions';
import { MergeThemeUtil, type ThemeChangedFlags } from './MergeThemeUtil';

export interface MergeThemeOptions extends ThemeChangedFlags {
  /** The presentation and a copy of the project from before the change. */
  readonly oldAppModels: EditorSegments;
}

export class MergeThemeStrategyActions {
  /** Takes the photos, the written words and the calendar's events over into the presentation of a new theme. */
  static mergeForWebUserEditor(options: MergeThemeOptions, appModels: EditorSegments): void {
    const { themeChanged, coverThemeChanged, blockThemeChanged, oldAppModels } = options;
    if (!themeChanged && !coverThemeChanged && !blockThemeChanged) return;

    const { slides } = appModels.presentation;
    const oldSlides = oldAppModels.presentation.slides.toArray();
    SG.presentationFixer?.run([new RemoveComponentOnEndPapersFixer(slides.toArray())], {}, appModels);
    slides.toArray().forEach((slide, i) => {
      const oldSlide = oldSlides[i];
      if (!oldSlide || !MergeThemeUtil.canMerge(i, options, appModels)) return;
      MergeThemeComponentActions.contentImageCopyFileData(oldSlide, slide, i, oldAppModels.project, appModels);
      MergeThemeComponentActions.labelCopyText(oldSlide, slide);
    });
    MergeThemeComponentActions.mergeCalendarCelebrations(oldAppModels.presentation, appModels.presentation);
  }
}
