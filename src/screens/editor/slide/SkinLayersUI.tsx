/*
 * Draws the layers of a skin in the order of the list, each in a box that `SkinLayerUtil` places
 * by layer and index. A colour layer fills its box, a PNG layer puts a picture into it, and a
 * layer of another type leaves it empty. The product group of the open project decides whether the
 * pictures keep their own colours.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { SkinLayer } from '@/editor/project/SkinLayer';
import { SkinLayerType } from '@/engine/constants/SkinLayerType';
import { SkinLayerUtil } from '@/screens/editor/geometry/SkinLayerUtil';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Box } from './Box';

interface SkinLayersUIProps {
  layers: readonly SkinLayer[];
  editable: boolean;
}

/** The product around a slide, such as its binding or its frame. */
export const SkinLayersUI = observer(function SkinLayersUI({ layers, editable }: SkinLayersUIProps) {
  const { color } = useTheme();
  // The folded paper of an accordion is drawn as a flat shape.
  const isFlat = useStores().editorStore.productGroup === OfferProductGroup.ACCORDION;
  // A tint paints all that is opaque in one colour, so only the outline of the PNG remains: grey
  // while editing, white otherwise. Undefined leaves the picture as it is.
  const tintColor = isFlat ? (editable ? color.gray[200] : color.white) : undefined;
  return layers.map((layer, index) => (
    <Box
      key={layer.id}
      testID={`skin-layer-${layer.id}`}
      style={{
        ...SkinLayerUtil.getLayerStyle(layer, index),
        ...(layer.type === SkinLayerType.COLOR && { backgroundColor: layer.colorHex }),
      }}
    >
      {layer.type === SkinLayerType.PNG ? (
        <CustomImage
          source={{ uri: layer.url }}
          contentFit="cover"
          cachePolicy="memory"
          tintColor={tintColor}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </Box>
  ));
});
