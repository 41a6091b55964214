import { observer } from 'mobx-react-lite';
import type { Slide } from '@/editor/presentation/Slide';
import { PhotobookProjectPageUI } from '@/screens/editor/cards/PhotobookProjectPageUI';
import { ThumbnailCanvas } from './ThumbnailCanvas';

interface PhotobookThumbnailProps {
  slide1: Slide;
  slide2?: Slide;
  isAccordion: boolean;
}

const white = '#FFFFFF';

/** The tilted cover, and the first spread below it, which runs out of the picture. */
export const PhotobookThumbnail = observer(function PhotobookThumbnail({
  slide1,
  slide2,
  isAccordion,
}: PhotobookThumbnailProps) {
  return (
    <ThumbnailCanvas style={{ alignItems: 'stretch', justifyContent: 'flex-start' }}>
      <PhotobookProjectPageUI
        slide={slide1}
        index={0}
        editable={false}
        style={{ backgroundColor: isAccordion ? undefined : white, transform: [{ rotate: '-15deg' }] }}
      />
      {slide2 ? (
        <PhotobookProjectPageUI
          slide={slide2}
          index={1}
          editable={false}
          style={{ backgroundColor: white, transform: [{ rotate: '-15deg' }, { scale: 1.2 }] }}
        />
      ) : null}
    </ThumbnailCanvas>
  );
});
