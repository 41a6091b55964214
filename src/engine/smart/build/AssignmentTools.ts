import type { LayoutPostCreationEditor } from '@/engine/smart/ornaments/LayoutPostCreationEditor';
import type { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ThemePageLimiter } from '@/engine/smart/pages/ThemePageLimiter';
import type { SlotAndPhotoStacking } from '@/engine/smart/records/SlotAndPhotoStacking';
import type { DynamicLayoutGenerator } from '@/engine/smart/scoring/DynamicLayoutGenerator';
import type { LayoutErrorCalculator } from '@/engine/smart/scoring/LayoutErrorCalculator';
import type { ThemePageErrorCalculator } from '@/engine/smart/scoring/ThemePageErrorCalculator';

/** What choosing the design of a slide takes. The two calculators and the provider remember what earlier slides got. */
export interface AssignmentTools {
  readonly themePageProvider: SmartThemePagesProvider;
  readonly themePageErrorCalculator: ThemePageErrorCalculator;
  readonly layoutErrorCalculator: LayoutErrorCalculator;
  readonly dynamicLayoutGenerator: DynamicLayoutGenerator;
  readonly slotAndPhotosStacking: SlotAndPhotoStacking;
  readonly themePageLimiter: ThemePageLimiter;
  readonly layoutPostCreationEditor: LayoutPostCreationEditor;
}

/** How many collages to look at for a number of photos. */
export type CollagesCountFunction = (photosCount: number) => number;
