/*
 * Draws a row of two captions that belong to the left and right half of a slide. The texts follow
 * from the slide's index, not from its content.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Slide } from '@/editor/presentation/Slide';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { usePageCaptions } from './usePageCaptions';

interface PageNumberLabelProps {
  slide: Slide;
  /** Names the sides of the cover. */
  showCoverLabels?: boolean;
}

/** Stands below a slide and says which pages it shows. */
export const PageNumberLabel = observer(function PageNumberLabel({ slide, showCoverLabels }: PageNumberLabelProps) {
  const [left, right] = usePageCaptions(slide.index, showCoverLabels);
  return (
    <View style={{ flexDirection: 'row', marginTop: 8, marginBottom: -2 }}>
      <Caption>{left}</Caption>
      <Caption>{right}</Caption>
    </View>
  );
});

/**
 * With `flex: 1` both captions get half the row however long their texts are, so each stays
 * centred under its half.
 */
const Caption = ({ children }: { children: string }) => (
  <CaptionNormal style={{ flex: 1, textAlign: 'center' }}>{children}</CaptionNormal>
);
