/*
 * Draws one spread of a photobook with what the editor puts around it, mostly by its index. Index
 * 0 is the cover and 1 begins the block, so these two get a heading, and page numbers start at 1.
 * When the spread is not editable, heading, options button and page numbers are left out, while
 * the button for new pages depends on hasAddPageButton alone.
 */
import { observer } from 'mobx-react-lite';
import { View, type ViewProps } from 'react-native';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { PageNumberLabel } from '@/screens/editor/slide/PageNumberLabel';
import { SlideBox } from '@/screens/editor/slide/SlideBox';
import { useStores } from '@/stores/useStores';
import { BodyBold } from '@/ui/components/text/Typography';
import { PhotobookProjectAddPageButton } from './PhotobookProjectAddPageButton';
import { SlideButton } from './SlideButton';

interface PhotobookProjectPageUIProps extends ViewProps {
  slide: Slide;
  /** The slide's place in the presentation. */
  index: number;
  editable?: boolean;
  onSlideOptionsPress?: (slide: Slide) => void;
  /** New pages come after it. */
  hasAddPageButton?: boolean;
}

/** A spread of a photobook with its page numbers. The first two say where the cover ends and the block begins. */
export const PhotobookProjectPageUI = observer(function PhotobookProjectPageUI({
  slide,
  index,
  editable = true,
  onSlideOptionsPress,
  hasAddPageButton = false,
  ...props
}: PhotobookProjectPageUIProps) {
  const { productGroup } = useStores().editorStore;
  // Both conditions are needed: later spreads of an accordion keep their background, and so do the
  // covers of other product groups.
  const isAccordionCover = index === 0 && productGroup === OfferProductGroup.ACCORDION;
  // Heading, spread and add button are siblings in the caller's layout. The remaining props, style
  // among them, go to the spread's own view.
  return (
    <>
      {editable && index < 2 ? (
        <BodyBold style={{ marginBottom: 10 }}>{t(index === 0 ? 'editor:cover.text' : 'editor:block.text')}</BodyBold>
      ) : null}
      <View {...props}>
        <SlideBox
          testID="PhotobookProjectPageUI"
          slide={slide}
          slideIndex={index}
          editable={editable}
          withBackground={!isAccordionCover}
        />
        {editable ? (
          <>
            <SlideButton side="right" onPress={() => onSlideOptionsPress?.(slide)} />
            {index > 0 ? <PageNumberLabel slide={slide} /> : null}
          </>
        ) : null}
      </View>
      {hasAddPageButton ? <PhotobookProjectAddPageButton slideIndex={index} /> : null}
    </>
  );
});
