import { useIsFocused } from 'expo-router';
import { reaction } from 'mobx';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, View, ViewStyle } from 'react-native';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Slide } from '@/editor/presentation/Slide';
import { captureView } from '@/platform/viewCapture';
import type { RootStore } from '@/stores/RootStore';

/** In milliseconds, at most one look at the slides. */
const watchDelay = 2000;

/** All that is seen on the slides. */
const describe = (slides: readonly (Slide | undefined)[]) =>
  slides.map((slide) => (slide ? JSON.stringify(slide.toServerJSON()) : '')).join('');

/**
 * Has the project's picture taken whenever one of its first two slides changes. That mostly happens on screens that
 * cover the editor, where nothing can be captured: the picture then follows when the editor is back in sight. The caller
 * is an observer.
 */
export function useThumbnailGenerator(
  { editorStore, myProjectsStore }: Pick<RootStore, 'editorStore' | 'myProjectsStore'>,
  shadowOpacity: number,
) {
  const viewShotRef = useRef<View>(null);
  const [frame, setFrame] = useState<LayoutRectangle>();
  const isInSight = useIsFocused();
  const [slide1, slide2, slide3] = editorStore.presentation?.slidesInPicture ?? [];
  /** What the last picture shows. */
  const captured = useRef<string>(undefined);

  useEffect(() => {
    if (!isInSight) return undefined;
    editorStore.setViewShotRef({
      async capture(options) {
        const shown = describe([slide1, slide2]);
        const uri = await captureView(viewShotRef, options);
        captured.current = shown;
        return uri;
      },
    });
    return () => editorStore.setViewShotRef(null);
  }, [editorStore, isInSight, slide1, slide2]);

  useEffect(() => {
    if (!isInSight) return undefined;
    const request = () => editorStore.debouncedCaptureThumbnail(true);
    if (describe([slide1, slide2]) !== captured.current) request();
    return reaction(() => describe([slide1, slide2]), request, { delay: watchDelay });
  }, [editorStore, isInSight, slide1, slide2]);

  // Whoever leaves before the picture is due finds the project with it all the same. Only a layout effect ends while
  // the view can still be captured.
  useLayoutEffect(() => {
    if (!isInSight) return undefined;
    return () => {
      const shown = describe(editorStore.presentation?.slidesInPicture.slice(0, 2) ?? []);
      if (myProjectsStore.shouldStoreProjectLocally && shown !== captured.current) {
        void editorStore.captureThumbnail(true);
      }
    };
  }, [editorStore, myProjectsStore, isInSight]);

  const rotatedSlideStyle: ViewStyle = {
    position: 'absolute',
    left: frame?.x,
    top: frame?.y,
    width: frame?.width,
    height: frame?.height,
    backgroundColor: '#FFFFFF',
    boxShadow: `0px 3px 4px rgba(0, 0, 0, ${shadowOpacity})`,
  };
  return {
    viewShotRef,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setFrame(layout),
    slide1,
    slide2,
    slide3,
    isHorizontalCalendar: (slide1?.workspace?.pages[0]?.aspectRatio ?? 1) > 1,
    rotatedSlideStyle,
    isAccordion: editorStore.productGroup === OfferProductGroup.ACCORDION,
  };
}
