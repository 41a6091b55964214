import { Image as ExpoImage, type ImageProps } from 'expo-image';
import { use } from 'react';
import { Image as PlainImage, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { removeVersion } from '@/platform/photoLibrary/photoVersion';
import { IsCaptured } from './IsCaptured';

/** On Android one bitmap of the usual view is enough to fail a capture: it lies where only the screen can draw it. */
export const Image = (props: ImageProps) => (use(IsCaptured) ? <CapturedImage {...props} /> : <ExpoImage {...props} />);

const toPlainSource = (source: ImageSourcePropType): ImageSourcePropType =>
  typeof source === 'object' && 'uri' in source && source.uri ? { ...source, uri: removeVersion(source.uri) } : source;

/** Takes what slides say of their bitmaps. It knows no SVG. */
const CapturedImage = ({ source, contentFit, tintColor, style, onError }: ImageProps) => (
  <PlainImage
    source={toPlainSource(source as ImageSourcePropType)}
    tintColor={tintColor ?? undefined}
    // Android would fade it in, and a capture could come in between.
    fadeDuration={0}
    style={[style as StyleProp<ImageStyle>, { objectFit: contentFit }]}
    onError={({ nativeEvent }) => onError?.({ error: String(nativeEvent.error) })}
  />
);
