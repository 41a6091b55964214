import { Image, type ImageErrorEventData, type ImageProps, type ImageSource } from 'expo-image';
import { use, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle, type ImageStyle } from 'react-native';
import type { ImageName } from '../icons/pictures';
import { ImageErrorReporter } from './ImageErrorReporter';
import { NamedImage } from './NamedImage';

type Source = ImageName | ImageSource | number;

export interface CustomImageProps extends Omit<ImageProps, 'source' | 'placeholder' | 'style'> {
  /** A drawing of the app by its name, or an address, file or bundled picture. */
  source: Source;
  /** "list" for grids of many photos, "quality" for one photo at full resolution. */
  displayOptimization?: 'list' | 'quality';
  placeholder?: ImageName | ImageSource;
  /** How a named placeholder fits; the photo's own fit when absent. */
  style?: StyleProp<ImageStyle>;
}

const presets = {
  list: {
    transition: null,
    contentFit: 'cover',
    cachePolicy: 'disk',
    priority: 'normal',
    allowDownscaling: true,
    enforceEarlyResizing: true,
  },
  quality: {
    transition: 300,
    contentFit: 'cover',
    cachePolicy: 'memory',
    priority: 'high',
    allowDownscaling: false,
    enforceEarlyResizing: false,
  },
} satisfies Record<string, Partial<ImageProps>>;

export function CustomImage({ source, style, tintColor, contentFit, ...props }: CustomImageProps) {
  if (typeof source !== 'string') {
    return <Photo source={source} style={style} tintColor={tintColor} contentFit={contentFit} {...props} />;
  }
  const { tintColor: tint, ...frame } = StyleSheet.flatten(style) ?? {};
  return (
    <NamedImage
      name={source}
      tintColor={tint ?? tintColor ?? undefined}
      contentFit={contentFit}
      style={frame as ViewStyle}
      testID={props.testID}
    />
  );
}

interface PhotoProps extends Omit<CustomImageProps, 'source'> {
  source: ImageSource | number;
}

function Photo({ source, displayOptimization, recyclingKey, placeholder, onError, ...props }: PhotoProps) {
  const report = use(ImageErrorReporter);
  const preset = presets[displayOptimization ?? 'list'];
  const uri = typeof source === 'object' ? source.uri : undefined;
  const contentFit = props.contentFit ?? preset.contentFit;
  const drawn = typeof placeholder === 'string' ? placeholder : undefined;
  const loadedPlaceholder = typeof placeholder === 'object' ? placeholder : undefined;

  const handleError = (event: ImageErrorEventData) => {
    report({ source, displayOptimization, testID: props.testID, error: event.error });
    onError?.(event);
  };
  const image = {
    ...preset,
    ...props,
    contentFit,
    source,
    decodeFormat: 'rgb',
    recyclingKey: recyclingKey ?? (displayOptimization === 'list' ? uri : undefined),
    placeholder: loadedPlaceholder,
    placeholderContentFit: loadedPlaceholder?.uri ? contentFit : undefined,
    onError: handleError,
  } satisfies ImageProps;

  return drawn ? <WithDrawing key={uri} drawn={drawn} {...image} /> : <Image {...image} />;
}

/** Keeps a drawing in the frame until the photo has arrived; a photo that never does leaves it there. */
function WithDrawing({ drawn, style, onLoad, ...image }: ImageProps & { drawn: ImageName }) {
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={[style as StyleProp<ViewStyle>, { overflow: 'hidden' }]}>
      {loaded ? null : <NamedImage name={drawn} contentFit={image.contentFit} style={StyleSheet.absoluteFill} />}
      <Image
        {...image}
        style={StyleSheet.absoluteFill}
        onLoad={(event) => {
          setLoaded(true);
          onLoad?.(event);
        }}
      />
    </View>
  );
}
