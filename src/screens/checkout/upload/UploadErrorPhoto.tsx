/*
 * Draws a photo 250 high in its own proportions once they have been measured. The measurement is
 * stored with the uri it was made for, so one photo never appears in the shape of another.
 */
import { useEffect, useState } from 'react';
import { ImageUtil } from '@/platform/imageSize';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

/** The photo in its own shape, or nothing when it can't be read. */
export function UploadErrorPhoto({ uri }: { uri: string }) {
  const [measured, setMeasured] = useState({ uri: '', aspectRatio: 0 });
  useEffect(() => {
    // Each run of the effect has its own flag. The cleanup lowers it when the uri changes or the
    // component goes, so a late answer for an old photo is dropped.
    let isWanted = true;
    void ImageUtil.getImageWidthHeight(uri).then((size) => {
      if (isWanted && size) setMeasured({ uri, aspectRatio: size.width / size.height });
    });
    return () => void (isWanted = false);
  }, [uri]);
  // A new uri renders before its effect has measured it; until the two match, the old ratio must
  // not be used.
  if (measured.uri !== uri) return null;
  const { aspectRatio } = measured;
  return <CustomImage source={{ uri }} contentFit="contain" style={{ maxWidth: '100%', height: 250, aspectRatio }} />;
}
