import { memo } from 'react';
import { PixelRatio, useWindowDimensions, View } from 'react-native';
import { photoUriAt } from '@/platform/photoLibrary';
import { router } from '@/platform/router';
import type { Album } from '@/stores/photo/Album';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodySmallBold, CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { galleryPath, useIsSinglePhotoSelection } from './useIsSinglePhotoSelection';

interface PhotoAlbumItemProps {
  album: Album;
  index: number;
}

/** An album is replaced rather than changed, so nothing is observed here. */
export const PhotoAlbumItem = memo(function PhotoAlbumItem({ album, index }: PhotoAlbumItemProps) {
  const { radius } = useTheme();
  const pathname = `${galleryPath(useIsSinglePhotoSelection())}/[albumId]` as const;
  const { id, title, assetCount, thumbnailUri } = album;
  const coverWidth = (useWindowDimensions().width / 2) * PixelRatio.get();
  return (
    <View style={{ width: '50%', [index % 2 === 0 ? 'paddingRight' : 'paddingLeft']: 8 }}>
      <Touchable
        accessible={false}
        accessibilityLabel={title}
        onPress={() => router.navigate({ pathname, params: { albumId: id } })}
      >
        <CustomImage
          source={{ uri: photoUriAt(thumbnailUri, coverWidth) }}
          draggable={false}
          style={{ width: '100%', aspectRatio: 1, borderRadius: radius[2] }}
        />
        <BodySmallBold numberOfLines={1} style={{ marginTop: 12 }}>
          {title}
        </BodySmallBold>
        {assetCount > 0 ? <CaptionNormal style={{ marginTop: 2 }}>{assetCount}</CaptionNormal> : null}
      </Touchable>
    </View>
  );
});
