import { observer } from 'mobx-react-lite';
import type { Slide } from '@/editor/presentation/Slide';
import { PhotobookProjectPageUI } from '@/screens/editor/cards/PhotobookProjectPageUI';
import { ThumbnailCanvas } from './ThumbnailCanvas';

interface PhotobookThumbnailProps {
  slide1: Slide;
  slide2?: Slide;
  shadowOpacity: number;
  isAccordion: boolean;
}

const white = '#FFFFFF';

/** The tilted cover, and the first spread below it, which runs out of the picture. */
export const PhotobookThumbnail = observer(function PhotobookThumbnail({
  slide1,
  slide2,
  shadowOpacity,
  isAccordion,
}: PhotobookThumbnailProps) {
  // White pages would be lost on the white ground.
  const page = { backgroundColor: white, boxShadow: `0px 0px 10px rgba(0, 0, 0, ${shadowOpacity})` };
  return (
    <ThumbnailCanvas style={{ alignItems: 'stretch', justifyContent: 'flex-start' }}>
      <PhotobookProjectPageUI
        slide={slide1}
        index={0}
        editable={false}
        style={[!isAccordion && page, { transform: [{ rotate: '-15deg' }] }]}
      />
      {slide2 ? (
        <PhotobookProjectPageUI
          slide={slide2}
          index={1}
          editable={false}
          style={[page, { transform: [{ rotate: '-15deg' }, { scale: 1.2 }] }]}
        />
      ) : null}
    </ThumbnailCanvas>
  );
});
