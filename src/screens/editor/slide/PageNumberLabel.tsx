import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { usePageNumberLabel } from './usePageNumberLabel';

interface PageNumberLabelProps {
  slide: Slide;
  /** Names the sides of the cover. */
  showCoverLabels?: boolean;
}

/** Stands below a slide and says which pages it shows. */
export const PageNumberLabel = observer(function PageNumberLabel({ slide, showCoverLabels }: PageNumberLabelProps) {
  const labels = usePageNumberLabel(slide.index, showCoverLabels);
  const page = (pageNumber: number) => t('editor:photobookPageNumber.text', { pageNumber });
  return (
    <View style={{ flexDirection: 'row', marginTop: 8, marginBottom: -2 }}>
      <Caption>
        {labels.shouldShowNumberForTheLeftPage ? page(labels.leftPageNumber) : null}
        {labels.shouldShowCoverLeftPageLabel ? t('editor:photobookCoverPageBack.text') : null}
        {labels.shouldShowInnerCoverLeftPageLabel ? t('editor:photobookCoverPageInner.text') : null}
      </Caption>
      <Caption>
        {labels.shouldShowNumberForTheRightPage ? page(labels.rightPageNumber) : null}
        {labels.shouldShowCoverRightPageLabel ? t('editor:photobookCoverPageFront.text') : null}
        {labels.shouldShowInnerCoverRightPageLabel ? t('editor:photobookCoverPageInner.text') : null}
      </Caption>
    </View>
  );
});

const Caption = ({ children }: { children: ReactNode }) => (
  <CaptionNormal style={{ flex: 1, textAlign: 'center' }}>{children}</CaptionNormal>
);
