import { untracked } from 'mobx';
import { useMemo } from 'react';
import { EditorType } from '@/common/EditorType';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { Calendar } from '@/editor/presentation/Calendar';
import type { Slide } from '@/editor/presentation/Slide';
import type { GlobalComponent } from '@/editor/presentation/SlideComponent';
import type { Text } from '@/editor/presentation/Text';
import { useStores } from '@/stores/useStores';
import { CalendarUtil, getCalendarSlideIndex, hasCalendarCover } from './CalendarUtil';

const none: readonly GlobalComponent[] = [];

const capitalise = (word = '') => word.charAt(0).toUpperCase() + word.slice(1);

/** What every slide shares and this one shows, with the slide's own month in it. */
export function useGlobalComponentsForSlide(slide: Slide): readonly GlobalComponent[] {
  const { editorStore, regionStore } = useStores();
  const { presentation, calendar: calendarController, attributes } = editorStore;
  const globalComponents = presentation?.globalComponents ?? none;
  const slideCount = presentation?.slides.length ?? 0;
  const hasCover = presentation !== null && hasCalendarCover(presentation);
  const { index } = slide;
  const region = regionStore.activeRegion;
  const startingMonth = globalComponents.length > 0 ? CalendarUtil.getStartingMonth(attributes) : undefined;

  return useMemo(() => {
    const isLast = index === slideCount - 1;
    const isHidden = ({ hideOnFirstPage, hideOnLastPage }: Calendar | Text) =>
      // All that a single page has would be hidden.
      (index === 0 && hideOnFirstPage && slideCount > 1) || (isLast && hideOnLastPage);

    const draw = (component: GlobalComponent): GlobalComponent | undefined => {
      switch (component.type) {
        case SlideComponentType.CALENDAR: {
          if (isHidden(component)) return undefined;
          const copy = component.uiMirroring();
          // This writes the whole project back: whoever followed what it reads would draw anew with every key.
          copy.calendarCalculatedData = untracked(() =>
            calendarController.calculateCalendarElementsForSlide(copy, slide, EditorType.YOL),
          );
          return copy;
        }
        case SlideComponentType.TEXT: {
          if (component.textSubType === 'text' || isHidden(component)) return undefined;
          const [monthName, year] = CalendarUtil.getMothAndYearBySlideIndexForSelectedFirstMonth(
            getCalendarSlideIndex(index, hasCover, component.offset),
            attributes,
            region,
          ).split(' ');
          const copy = component.uiMirroring();
          copy.applyText(capitalise(component.textSubType === 'calendarMonthText' ? monthName : year));
          return copy;
        }
        case SlideComponentType.BARCODE:
        case SlideComponentType.LOGO:
          return component.mode === 'default' || isLast ? component : undefined;
        default:
          return component;
      }
    };
    return globalComponents.flatMap((component) => draw(component) ?? []);
  }, [globalComponents, slideCount, index, slide, calendarController, startingMonth, region]);
}
