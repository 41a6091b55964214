import { t } from '@/i18n/t';
import { usePageNumberLabel } from './usePageNumberLabel';

/** What the left and the right page of a slide are called. A page without a name has an empty one. */
export function usePageCaptions(slideIndex: number, showCoverLabels?: boolean): readonly [string, string] {
  const labels = usePageNumberLabel(slideIndex, showCoverLabels);
  const number = (pageNumber: number) => t('editor:photobookPageNumber.text', { pageNumber });
  const left = [
    labels.shouldShowNumberForTheLeftPage && number(labels.leftPageNumber),
    labels.shouldShowCoverLeftPageLabel && t('editor:photobookCoverPageBack.text'),
    labels.shouldShowInnerCoverLeftPageLabel && t('editor:photobookCoverPageInner.text'),
  ];
  const right = [
    labels.shouldShowNumberForTheRightPage && number(labels.rightPageNumber),
    labels.shouldShowCoverRightPageLabel && t('editor:photobookCoverPageFront.text'),
    labels.shouldShowInnerCoverRightPageLabel && t('editor:photobookCoverPageInner.text'),
  ];
  return [left.filter(Boolean).join(' '), right.filter(Boolean).join(' ')];
}
