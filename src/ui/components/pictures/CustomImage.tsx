import type { ImageErrorEventData, ImageProps, ImageSource } from 'expo-image';
import { use, useEffect, useState } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import type { ImageName } from '@/ui/icons/pictures';
import { Image } from './Image';
import { ImageErrorReporter } from './ImageErrorReporter';
import { NamedImage } from './NamedImage';
import { usePictureAttempts } from './usePictureAttempts';

export interface CustomImageProps extends Omit<ImageProps, 'source' | 'placeholder' | 'style'> {
  /** A drawing of the app by its name, or an address, a file or a bundled picture. */
  source: ImageName | ImageSource | number;
  /** "list" for grids of many photos, "quality" for one photo at full resolution. */
  displayOptimization?: 'list' | 'quality';
  /** Shown until the photo has arrived. */
  placeholder?: ImageName | ImageSource;
  /** Takes a `tintColor` too. */
  style?: StyleProp<ImageStyle>;
}

/** The one image view of the app. */
export const CustomImage = ({ source, ...props }: CustomImageProps) =>
  typeof source === 'string' ? <Drawing name={source} {...props} /> : <Photo source={source} {...props} />;

function Drawing({
  name,
  style,
  tintColor,
  contentFit,
  testID,
  onLoadEnd,
}: Omit<CustomImageProps, 'source'> & { name: ImageName }) {
  const { tintColor: tint, ...frame } = StyleSheet.flatten(style) ?? {};
  // It is there as soon as it is mounted; whoever waits for the image must hear so.
  useEffect(() => onLoadEnd?.(), [onLoadEnd]);
  return (
    <NamedImage
      name={name}
      tintColor={tint ?? tintColor ?? undefined}
      contentFit={contentFit}
      style={frame as ViewStyle}
      testID={testID}
    />
  );
}

const presets = {
  list: {
    transition: null,
    contentFit: 'cover',
    cachePolicy: 'disk',
    priority: 'normal',
    allowDownscaling: true,
    enforceEarlyResizing: true,
    decodeFormat: 'rgb',
  },
  quality: {
    transition: 300,
    contentFit: 'cover',
    cachePolicy: 'memory',
    priority: 'high',
    // Android ends an app that draws a photo of more than 100 MB.
    allowDownscaling: true,
    enforceEarlyResizing: false,
    decodeFormat: 'argb',
  },
} satisfies Record<string, Partial<ImageProps>>;

interface PhotoProps extends Omit<CustomImageProps, 'source'> {
  source: ImageSource | number;
}

function Photo({ source, displayOptimization, recyclingKey, placeholder, onError, ...props }: PhotoProps) {
  const report = use(ImageErrorReporter);
  const preset = presets[displayOptimization ?? 'list'];
  const uri = typeof source === 'object' ? source.uri : undefined;
  const { attempt, fail } = usePictureAttempts(uri);
  const contentFit = props.contentFit ?? preset.contentFit;
  const loadedPlaceholder = typeof placeholder === 'object' ? placeholder : undefined;

  const image = {
    ...preset,
    ...props,
    contentFit,
    source,
    // A picture without words is decoration; left out, the browser would tell of a nameless image.
    accessibilityLabel: props.accessibilityLabel ?? props.alt ?? '',
    recyclingKey: recyclingKey ?? (displayOptimization === 'list' ? uri : undefined),
    placeholder: loadedPlaceholder,
    placeholderContentFit: loadedPlaceholder?.uri ? contentFit : undefined,
    onError(event: ImageErrorEventData) {
      fail();
      if (!attempt) report({ source, displayOptimization, testID: props.testID, error: event.error });
      onError?.(event);
    },
  } satisfies ImageProps;

  // A new address starts with the drawing again.
  return typeof placeholder === 'string' ? (
    <WithDrawing
      key={`${attempt} ${uri}`}
      drawing={placeholder}
      drawingFit={props.placeholderContentFit ?? contentFit}
      {...image}
    />
  ) : (
    <Image key={attempt} {...image} />
  );
}

/** In a browser the edges alone don't stretch a drawing. */
const wholeFrame = { position: 'absolute', width: '100%', height: '100%' } as const;

/** Keeps a drawing in the frame until the photo has arrived; a photo that never does leaves it there. */
function WithDrawing({
  drawing,
  drawingFit,
  style,
  onLoad,
  source,
  ...image
}: ImageProps & { drawing: ImageName; drawingFit: ImageProps['contentFit'] }) {
  const [loaded, setLoaded] = useState(false);
  const hasSource = typeof source !== 'object' || Boolean(source && 'uri' in source && source.uri);
  return (
    <View style={[style as StyleProp<ViewStyle>, { overflow: 'hidden' }]}>
      {loaded ? null : <NamedImage name={drawing} contentFit={drawingFit} style={wholeFrame} />}
      {hasSource ? (
        <Image
          {...image}
          source={source}
          style={StyleSheet.absoluteFill}
          onLoad={(event) => {
            setLoaded(true);
            onLoad?.(event);
          }}
        />
      ) : null}
    </View>
  );
}
