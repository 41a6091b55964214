import { computed, untracked } from 'mobx';
import { useMemo } from 'react';
import { EditorType } from '@/common/EditorType';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { Calendar } from '@/editor/presentation/Calendar';
import type { Slide } from '@/editor/presentation/Slide';
import type { GlobalComponent } from '@/editor/presentation/SlideComponent';
import type { Text } from '@/editor/presentation/Text';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { CalendarUtil, getCalendarSlideIndex, hasCalendarCover } from './CalendarUtil';

/** What every slide shares and this one shows, with the slide's own month in it. The caller is an observer. */
export function useGlobalComponentsForSlide(slide: Slide): readonly GlobalComponent[] {
  const stores = useStores();
  return useMemo(() => computed(() => getGlobalComponents(slide, stores)), [slide, stores]).get();
}

const capitalise = (word = '') => word.charAt(0).toUpperCase() + word.slice(1);

function getGlobalComponents(
  slide: Slide,
  { editorStore, regionStore }: Pick<RootStore, 'editorStore' | 'regionStore'>,
): readonly GlobalComponent[] {
  const { presentation, calendar: calendarController, attributes } = editorStore;
  if (!presentation || presentation.globalComponents.length === 0) return [];
  const { index } = slide;
  const slideCount = presentation.slides.length;
  const isLast = index === slideCount - 1;

  const isHidden = ({ hideOnFirstPage, hideOnLastPage }: Calendar | Text) =>
    // A single page would lose all that it has.
    (hideOnFirstPage && index === 0 && slideCount > 1) || (hideOnLastPage && isLast);

  const fillCalendar = (calendar: Calendar): Calendar => {
    const copy = calendar.uiMirroring();
    // This writes the whole project back: whoever followed what it reads would draw anew with every key.
    copy.calendarCalculatedData = untracked(() => {
      try {
        return calendarController.calculateCalendarElementsForSlide(copy, slide, EditorType.YOL);
      } catch (error) {
        // A slide without its days can still be worked on.
        editorStore.services.errorTracking.logError(error);
        return null;
      }
    });
    return copy;
  };

  const fillLabel = (label: Text): Text => {
    const [month, year] = CalendarUtil.getMothAndYearBySlideIndexForSelectedFirstMonth(
      getCalendarSlideIndex(index, hasCalendarCover(presentation), label.offset),
      attributes,
      regionStore.activeRegion,
    ).split(' ');
    const copy = label.uiMirroring();
    copy.applyText(capitalise(label.textSubType === 'calendarMonthText' ? month : year));
    return copy;
  };

  return presentation.globalComponents.flatMap((component): GlobalComponent[] => {
    switch (component.type) {
      case SlideComponentType.CALENDAR:
        return isHidden(component) ? [] : [fillCalendar(component)];
      case SlideComponentType.TEXT:
        // Other texts belong to slides.
        return component.textSubType === 'text' || isHidden(component) ? [] : [fillLabel(component)];
      case SlideComponentType.BARCODE:
      case SlideComponentType.LOGO:
        return component.mode === 'default' || isLast ? [component] : [];
      default:
        return [component];
    }
  });
}
