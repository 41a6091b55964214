/*
 * Puts together the tools that choosing a slide's design needs, all for one theme. The error
 * calculators, the generator and the limiter are set up independently, while the theme page
 * provider is shared with the editor that finishes a layout. As `layoutErrorCalculator` remembers
 * the layouts that were used, each call makes new tools, and one test's choices don't weigh on the
 * next.
 */
import { Range } from '@/engine/base/Range';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { LayoutPostCreationEditor } from '@/engine/smart/ornaments/LayoutPostCreationEditor';
import { ContentImagesBoundingRectCreatorOptions } from '@/engine/smart/pages/ContentImagesBoundingRectCreatorOptions';
import { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import { ThemePageLimiter } from '@/engine/smart/pages/ThemePageLimiter';
import { SlotAndPhotoStacking, SlotAndPhotoStackingMode } from '@/engine/smart/records/SlotAndPhotoStacking';
import { LayoutErrorCalculator } from '@/engine/smart/scoring/LayoutErrorCalculator';
import { LayoutErrorCalculatorWeights } from '@/engine/smart/scoring/LayoutErrorCalculatorWeights';
import { SmartDynamicLayoutGenerator } from '@/engine/smart/scoring/SmartDynamicLayoutGenerator';
import { ThemePageErrorCalculator } from '@/engine/smart/scoring/ThemePageErrorCalculator';
import { ThemePageErrorCalculatorWeights } from '@/engine/smart/scoring/ThemePageErrorCalculatorWeights';
import type { AssignmentTools } from './AssignmentTools';

/** All that choosing the design of a slide takes, for tests and measurements. */
export function sampleAssignmentTools(theme: EditorSegments, maximumPhotosPerPage = 6): AssignmentTools {
  // Made once and handed out twice, to the tools and to the editor, so that both work with the
  // same theme pages.
  const themePageProvider = new SmartThemePagesProvider(new ContentImagesBoundingRectCreatorOptions(), theme);
  // Covering the area weighs three times as much as fitting the photos' proportions. The range of
  // photos for a page starts at 1, so only its upper end is left to the caller.
  return {
    themePageProvider,
    themePageErrorCalculator: new ThemePageErrorCalculator(new ThemePageErrorCalculatorWeights()),
    layoutErrorCalculator: new LayoutErrorCalculator(
      new LayoutErrorCalculatorWeights({ weightForAreaCoverage: 3, weightForRatioFit: 1 }),
    ),
    dynamicLayoutGenerator: new SmartDynamicLayoutGenerator().getLayoutGenerator(),
    slotAndPhotosStacking: new SlotAndPhotoStacking(SlotAndPhotoStackingMode.BY_PHOTO_CHRONOLOGY),
    themePageLimiter: new ThemePageLimiter({ photosPerPage: new Range(1, maximumPhotosPerPage) }),
    layoutPostCreationEditor: new LayoutPostCreationEditor({
      stretchSinglePhotoOnEmptyDynamicLayout: true,
      normalizeFrames: true,
      addNewFrames: true,
      photoDpiWarning: 70,
      themePageProvider,
      disableCoverEdition: true,
    }),
  };
}
