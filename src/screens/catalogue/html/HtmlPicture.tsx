import { useEffect, useState } from 'react';
import { ImageUtil, type PictureSize } from '@/platform/imageSize';
import { View } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

/** At its own size, or as wide as the text. It takes no room until it can be had. */
export function HtmlPicture({ uri, words, isCentred }: { uri: string; words: string; isCentred: boolean }) {
  const [size, setSize] = useState<PictureSize | null>(null);
  useEffect(() => {
    let isWanted = true;
    void ImageUtil.getImageWidthHeight(uri).then((found) => isWanted && setSize(found));
    return () => void (isWanted = false);
  }, [uri]);
  if (!size) return null;
  const { width, height } = size;
  return (
    // A picture that shrinks in a row keeps its shape, while one with a limited width would keep its height.
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', justifyContent: isCentred ? 'center' : undefined }}>
      <CustomImage
        source={{ uri }}
        accessibilityLabel={words}
        style={{ flexBasis: width, flexShrink: 1, aspectRatio: width / height }}
      />
    </View>
  );
}
