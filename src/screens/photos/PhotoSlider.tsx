import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BodyBold, BodyNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CountSlider } from './CountSlider';
import { getChosenPhotosCount, useChosenPhotosCount } from './chosenPhotos';

interface PhotoSliderProps {
  albumLength: number;
}

/** Sets how many photos of a proposition are chosen; which ones is left to chance. */
export const PhotoSlider = observer(function PhotoSlider({ albumLength }: PhotoSliderProps) {
  const { color, radius, spacing } = useTheme();
  const stores = useStores();
  const { editorStore, smartStore } = stores;
  const { photosLimits } = editorStore;
  const chosenCount = useChosenPhotosCount();
  const [count, setCount] = useState(chosenCount);
  useEffect(() => setCount(chosenCount), [chosenCount]);

  const min = Math.min(photosLimits.min, albumLength);
  const max = Math.min(photosLimits.max, albumLength);
  const row = { flexDirection: 'row', alignItems: 'center', gap: spacing[8] } as const;
  return (
    <View style={{ paddingHorizontal: spacing[16], paddingVertical: spacing[12], gap: spacing[12] }}>
      <View style={[row, { justifyContent: 'space-between' }]}>
        <BodyBold style={{ flexShrink: 1 }}>{t('photoGallerySlider:choosePhotosCount.text')}</BodyBold>
        <View
          style={{
            minWidth: 116,
            alignItems: 'center',
            padding: spacing[8],
            borderWidth: 1,
            borderColor: color.gray[200],
            borderRadius: radius[2],
          }}
        >
          <BodyNormal>{t('photoGallerySlider:photosCount.text', { count })}</BodyNormal>
        </View>
      </View>
      <View style={row}>
        <CaptionNormal>{t('photoGallerySlider:photosCount.min', { min })}</CaptionNormal>
        <CountSlider
          accessibilityLabel={t('photoGallerySlider:choosePhotosCount.text')}
          min={min}
          max={max}
          value={count}
          onMove={setCount}
          onRelease={(value) => {
            if (value !== chosenCount) smartStore.autoCreation.updatePhotoSelection(value);
            // The product may not take all photos of the album.
            setCount(getChosenPhotosCount(stores));
          }}
        />
        <CaptionNormal>{t('photoGallerySlider:photosCount.max', { max })}</CaptionNormal>
      </View>
    </View>
  );
});
