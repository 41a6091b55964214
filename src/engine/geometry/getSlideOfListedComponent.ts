import { LogoMode } from '@/engine/constants/LogoMode';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { CompData } from '@/engine/model/document/CompData';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

const CALENDAR_TYPES: ReadonlySet<string> = new Set([
  SlideCompType.CALENDAR,
  SlideCompType.CALENDAR_WEEK,
  SlideCompType.CALENDAR_MONTH_LABEL,
  SlideCompType.CALENDAR_YEAR_LABEL,
]);

/**
 * What `component.getSlide` answers, when the list that holds the component is known to be that of `holder`. Asking
 * the component itself walks the whole document, so only kinds that can belong to another slide are asked.
 */
export function getSlideOfListedComponent(
  component: CompData,
  holder: SlideData,
  appModels: EditorSegments,
): SlideData | undefined {
  // Barcodes have the same modes as logos.
  const belongsToLastSlide = (component as LogoData).mode === LogoMode.LAST_PAGE_MODE;
  return belongsToLastSlide || CALENDAR_TYPES.has(component.type) ? component.getSlide(appModels) : holder;
}
