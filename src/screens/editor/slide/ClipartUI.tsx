/*
 * Draws a clipart in two boxes: the outer one gives place, stacking and opacity, the inner one the
 * mirroring. They are separate because a flip in the outer style would replace a transform in the
 * frame's style. An SVG asset is loaded from its own address, any other as a thumbnail of the
 * storage server.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Clipart } from '@/editor/presentation/Clipart';
import type { ImageAsset } from '@/editor/presentation/ImageAsset';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { IsCaptured } from '@/ui/components/pictures/IsCaptured';
import { AssetCategory, AssetsUtil } from './AssetsUtil';
import { Box } from './Box';

export const ClipartUI = observer(function ClipartUI({ clipart, zIndex }: { clipart: Clipart; zIndex: number }) {
  const { assets, productFamily } = useStores().editorStore;
  const asset = assets?.getClipartAssetById(clipart.assetId);
  // The product family is needed too, as the thumbnail sizes come from it.
  if (!asset || !productFamily) return null;
  const { opacity, isFlippedHorizontally } = clipart;
  return (
    <Box
      testID="ClipartUI"
      style={{
        ...getFrameStyle(clipart.placeOnPage),
        zIndex,
        opacity,
      }}
    >
      <Box style={{ ...StyleSheet.absoluteFill, ...(isFlippedHorizontally && { transform: 'scaleX(-1)' }) }}>
        {asset.isSVG ? (
          // As a picture: a drawing from outside must not become part of the page.
          <IsCaptured value={false}>
            <CustomImage source={{ uri: asset.url }} contentFit="contain" style={StyleSheet.absoluteFill} />
          </IsCaptured>
        ) : (
          <ClipartThumbnail key={asset.url} asset={asset} productFamily={productFamily} />
        )}
      </Box>
    </Box>
  );
});

interface ClipartThumbnailProps {
  asset: ImageAsset;
  productFamily: ProductFamily;
}

/** The smallest picture; where the server has none, once the largest. */
function ClipartThumbnail({ asset, productFamily }: ClipartThumbnailProps) {
  // Goes from false to true and never back, so an error of the largest picture changes nothing and
  // starts no further attempt. The `key` at the place of use lets another address begin with the
  // smallest again.
  const [preferLargest, setPreferLargest] = useState(false);
  // With sizes of 150x100 and 600x400 the address ends in `_thumb_150x100` and, after an error, in
  // `_thumb_600x400`.
  const uri = AssetsUtil.getBestThumbUrl(AssetCategory.CLIPART, asset.url, productFamily, preferLargest);
  return (
    <CustomImage
      source={{ uri }}
      contentFit="fill"
      onError={() => setPreferLargest(true)}
      style={StyleSheet.absoluteFill}
    />
  );
}
