/*
 * Draws one background of a slide as a coloured box, with a catalogue picture inside it when there
 * is one. As the opacity is set on the box, it fades colour and picture together.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { AssetCategory, AssetsUtil } from './AssetsUtil';
import { Box } from './Box';

/** A colour, with a picture of the catalogue over it. The picture always fills the page. */
export const SlideBackgroundUI = observer(function SlideBackgroundUI({ background }: { background: ImageSlot }) {
  // The picture's address depends on the product family, so until that is known only the colour is
  // drawn.
  const { productFamily } = useStores().editorStore;
  // `imageRotated` counts quarter turns: 1 gives `90deg`, 3 gives `270deg`. A missing colour may
  // come as null, which is turned into undefined for the style.
  const { source, backgroundColor, opacity, imageRotated } = background;
  return (
    <Box
      testID="SlideBackgroundUI"
      style={{ ...getFrameStyle(background.placeOnPage), backgroundColor: backgroundColor ?? undefined, opacity }}
    >
      {source && productFamily ? (
        <CustomImage
          source={{ uri: AssetsUtil.getBestThumbUrl(AssetCategory.BACKGROUND, source.id, productFamily) }}
          contentFit="cover"
          cachePolicy="memory"
          style={[StyleSheet.absoluteFill, { transform: [{ rotate: `${imageRotated * 90}deg` }] }]}
        />
      ) : null}
    </Box>
  );
});
