/*
 * Shows one synced photo in a card over a dark background, found by the id in the route's
 * parameters. The outer component looks the photo up, decides whether the selection may be
 * changed, and redirects when there is no such photo. The inner one measures the screen and the
 * card first and only then puts in the photo at a fitting size. The controls work directly on the
 * selection in the photo store, which the gallery uses too.
 */
import { Redirect, useLocalSearchParams, usePathname } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Modal, PixelRatio, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/t';
import { photoUriAt } from '@/platform/photoLibrary';
import { type Href, router } from '@/platform/router';
import type { Photo } from '@/stores/photo/Photo';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { useStores } from '@/stores/useStores';
import { Counter } from '@/ui/components/controls/Counter';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { ToastHost } from '@/ui/components/displays/ToastHost';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PhotoPreviewBottomBar } from './PhotoPreviewBottomBar';
import { useIsSinglePhotoSelection } from './useIsSinglePhotoSelection';

/** One photo large, and in the gallery the number of its copies. */
export const PhotoPreviewScreen = observer(function PhotoPreviewScreen() {
  // Parameters of a route are text, so any blockSelection that isn't empty hides the controls,
  // even "false".
  const { photoId, blockSelection } = useLocalSearchParams<{ photoId?: string; blockSelection?: string }>();
  const { photoStore, services } = useStores();
  const isSingle = useIsSinglePhotoSelection();
  const path = usePathname();
  // A missing id and an id that isn't among the synced photos both end as undefined, and so take
  // the same way out.
  const photo = photoId ? photoStore.sync.syncedPhotos.get(photoId) : undefined;
  const isMissing = !photo;
  // Logged in an effect, as drawing may happen many times: there is one warning until the id or
  // the services change. The effect stands above the early return because hooks may not be
  // skipped.
  useEffect(() => {
    if (!isMissing) return;
    const error = new Error('[PhotoPreviewScreen] photoId or photoUri is not provided');
    services.errorTracking.logWarning(error, { photoId });
  }, [isMissing, photoId, services]);

  // Leads to the screen below by cutting the last part off the path: "/gallery/photo-preview"
  // becomes "/gallery".
  if (!photo) return <Redirect href={path.replace(/\/photo-preview$/, '') as Href} />;
  // A chosen photo can also be let go when the product doesn't take it.
  const isSelectable =
    photoStore.selection.containsPhoto(photo.id) ||
    PhotoLimitationsUtil.isPhotoSelectable(photoStore.getPhotoLimitations(), photo);
  return <PhotoPreview photo={photo} isSingle={isSingle} hasControls={isSelectable && !blockSelection && !isSingle} />;
});

interface PhotoPreviewProps {
  photo: Photo;
  /**
   * A press on the card itself then closes the preview too, not only one beside it.
   */
  isSingle: boolean;
  /**
   * Whether the counter and the bottom bar are shown; without them the photo can only be looked
   * at.
   */
  hasControls: boolean;
}

/** Around the card, and around the photo inside it. */
const margin = 16;

function PhotoPreview({ photo, isSingle, hasControls }: PhotoPreviewProps) {
  const { color, radius } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  // Only the first layout is kept, here and for the card. The card grows once the photo is in it,
  // and measuring it again would change the photo's size, which would change the card again.
  const [screen, setScreen] = useState<{ width: number; height: number }>();
  /** At its first layout, with the controls and a spinner in place of the photo. */
  const [cardHeight, setCardHeight] = useState<number>();
  const goBack = () => router.back();

  // Stays falsy until both layouts are known. The four margins are those of the card and of the
  // photo, on two sides each. On a screen of 400 by 800, with a card of 200 and insets of 40 and
  // 20, the photo gets a width of 400 - 64 = 336 and a height of at most 800 - (200 + 40 + 20 +
  // 64) = 476.
  const frame = screen &&
    cardHeight !== undefined && {
      width: screen.width - 4 * margin,
      maxHeight: screen.height - (cardHeight + top + bottom + 4 * margin),
      aspectRatio: photo.ratio,
    };
  // Built once for both cases below, with or without a touchable around it. The picture is asked
  // for in device pixels: a width of 336 at a pixel ratio of 3 makes 1008.
  const card = (
    <>
      <View style={{ padding: margin, alignItems: 'center' }}>
        {frame ? (
          <CustomImage
            source={{ uri: photoUriAt(photo.uri, frame.width * PixelRatio.get()) }}
            displayOptimization="quality"
            contentFit="contain"
            style={frame}
          />
        ) : (
          <ActivityIndicator color={color.brand[200]} />
        )}
      </View>
      {hasControls ? <PhotoPreviewControls photoId={photo.id} /> : null}
    </>
  );
  const cardStyle = { margin, alignItems: 'center', overflow: 'hidden', borderRadius: radius[2] } as const;
  // On Android a modal is a window of its own, so gestures need another root view inside it, and
  // the system's back button arrives through onRequestClose. The touchable that fills the screen
  // comes before the card and so lies beneath it: only presses beside the card reach it.
  return (
    <Modal transparent animationType="fade" statusBarTranslucent navigationBarTranslucent onRequestClose={goBack}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <View
          onLayout={({ nativeEvent: { layout } }) => setScreen((known) => known ?? layout)}
          style={{
            flex: 1,
            alignItems: 'center',
            justifyContent: 'center',
            paddingTop: top + 32,
            paddingBottom: bottom + 32,
            backgroundColor: 'rgba(0, 0, 0, 0.8)',
          }}
        >
          <Touchable
            accessibilityLabel={t('photoPreview:outerField.accessibilityLabel')}
            onPress={goBack}
            pressedOpacity={1}
            style={StyleSheet.absoluteFill}
          />
          <View
            onLayout={({ nativeEvent: { layout } }) => setCardHeight((known) => known ?? layout.height)}
            style={[cardStyle, { backgroundColor: color.white }]}
          >
            {isSingle ? (
              <Touchable
                accessibilityLabel={t('photoPreview:outerField.accessibilityLabel')}
                onPress={goBack}
                pressedOpacity={1}
              >
                {card}
              </Touchable>
            ) : (
              card
            )}
          </View>
        </View>
        {/* The app's own messages would stay below: one tells that no more copies fit in. */}
        <ToastHost />
      </GestureHandlerRootView>
    </Modal>
  );
}

/**
 * PhotoPreview isn't an observer, so the count has to be read in here to follow the presses on
 * plus and minus.
 */
const PhotoPreviewControls = observer(function PhotoPreviewControls({ photoId }: { photoId: string }) {
  const { selection } = useStores().photoStore;
  return (
    <>
      <View
        style={{
          width: '100%',
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          padding: 24,
          paddingTop: 8,
        }}
      >
        <BodyNormal>{t('photoPreview:multiplyPhoto.text')}</BodyNormal>
        <Counter
          count={selection.getPhotoSelectionCount(photoId)}
          enableRecursiveTouch
          onPlusPress={() => selection.increasePhotoCount(photoId)}
          onMinusPress={() => selection.decreasePhotoCount(photoId)}
          plusAccessibilityLabel={t('photoPreview:plusButton.accessibilityLabel')}
          minusAccessibilityLabel={t('photoPreview:minusButton.accessibilityLabel')}
        />
      </View>
      <PhotoPreviewBottomBar photoId={photoId} />
    </>
  );
});
