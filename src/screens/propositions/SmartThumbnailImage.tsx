import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native';
import { photoUriAt } from '@/platform/photoLibrary';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

/** Where a photo lies, in fractions of the picture. It is turned about its top-left corner, in degrees. */
interface ImageSlotPosition {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly rotation: number;
}

/** The picture of a product with gaps for photos. */
export interface SmartThumbnailProps {
  /** May be empty. */
  readonly thumbnailUrl: string;
  /** Width divided by height; 1 also until somebody has measured it. */
  readonly ratio: number;
  readonly imageSlots: readonly ImageSlotPosition[];
  readonly style?: StyleProp<ViewStyle>;
}

interface SmartThumbnailImageProps extends SmartThumbnailProps {
  photoIds: readonly string[];
  /** The longer side of the picture, in points. */
  availableSpace: number;
}

const placeholder = 'project_thumbnail_placeholder';

/** As the project will crop them: a third of what is cut off goes at the top, since heads are there. */
const portraitPosition = { top: '33%', left: '50%' } as const;

export const SmartThumbnailImage = observer(function SmartThumbnailImage({
  thumbnailUrl,
  ratio,
  imageSlots,
  style,
  photoIds,
  availableSpace,
}: SmartThumbnailImageProps) {
  const { syncedPhotos } = useStores().photoStore.sync;
  const [loaded, setLoaded] = useState({ thumbnailUrl: '', ratio: 1 });
  if (!thumbnailUrl) {
    return (
      <View style={{ width: availableSpace, padding: 8, alignItems: 'center', justifyContent: 'center' }}>
        <CustomImage
          testID="SmartThumbnailImage__placeholder"
          source={placeholder}
          contentFit="contain"
          style={{ width: '100%', aspectRatio: 1 }}
        />
      </View>
    );
  }
  const shape = ratio === 1 && loaded.thumbnailUrl === thumbnailUrl ? loaded.ratio : ratio;
  const size =
    shape >= 1
      ? { width: availableSpace, height: availableSpace / shape }
      : { width: availableSpace * shape, height: availableSpace };
  return (
    <View style={style}>
      <CustomImage
        testID="SmartThumbnailImage"
        source={{ uri: thumbnailUrl }}
        placeholder={placeholder}
        contentFit="contain"
        style={size}
        // Phones load it anew for each size, rounded otherwise: only the first time counts, or it would never rest.
        onLoad={({ source: { width, height } }) =>
          setLoaded((known) => (known.thumbnailUrl === thumbnailUrl ? known : { thumbnailUrl, ratio: width / height }))
        }
      />
      {imageSlots.map(({ x, y, width, height, rotation }, index) => {
        const photo = syncedPhotos.get(photoIds[index] ?? '');
        const frame = { width: width * size.width, height: height * size.height };
        // The photo covers its slot, so it is as wide as the longer side asks for.
        const pixels = Math.max(frame.width, frame.height * (photo?.ratio ?? 1)) * PixelRatio.get();
        return (
          <CustomImage
            key={index}
            testID={`SmartThumbnailImage__slot-${index}`}
            source={{ uri: photo && photoUriAt(photo.uri, pixels) }}
            contentFit="cover"
            contentPosition={photo && photo.ratio < 1 ? portraitPosition : 'center'}
            style={{
              position: 'absolute',
              top: y * size.height,
              left: x * size.width,
              ...frame,
              zIndex: 2,
              transform: [{ rotate: `${rotation}deg` }],
              transformOrigin: 'top left',
            }}
          />
        );
      })}
    </View>
  );
});
