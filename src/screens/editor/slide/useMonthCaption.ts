import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { CalendarUtil, getCalendarSlideIndex, hasCalendarCover } from './CalendarUtil';

/** What a page of a calendar is called: its month, or the cover. */
export function useMonthCaption(slideIndex: number): string {
  const { editorStore, regionStore } = useStores();
  const { presentation, attributes } = editorStore;
  const hasCover = presentation !== null && hasCalendarCover(presentation);
  if (slideIndex === 0 && hasCover) return t('editor:cover.text');
  return CalendarUtil.getMothAndYearBySlideIndexForSelectedFirstMonth(
    getCalendarSlideIndex(slideIndex, hasCover),
    attributes,
    regionStore.activeRegion,
  );
}
