/*
 * Draws one layout as a set of outlined boxes and gives it to one side of a slide when tapped. The
 * fragment that holds the boxes is asked for when the thumbnail appears, and again on a timer
 * while the connection is lost. Downloads and taps both go through the same starter but use
 * separate flows, because they have to end differently when the sheet closes. The selection isn't
 * kept here: it is read from the slide, so the highlight moves only once the slide names another
 * layout.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { LayoutAsset } from '@/editor/presentation/LayoutAsset';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { useTask } from '@/screens/account/useTask';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { useSelectionProgress } from '@/ui/components/controls/useSelectionProgress';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface LayoutThumbnailProps {
  layout: LayoutAsset;
  /** Tells the layouts apart for those who can't see them. */
  number: number;
  slide: Slide;
  page: PageSide;
  /** Under which the layout was chosen. */
  tagId: string;
  aspectRatio: number;
  height: number;
}

/** In milliseconds, after which a layout that got lost on its way is asked for again. */
const pause = 3000;

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR];

/** A small drawing of a layout. A tap gives it to the page. */
export const LayoutThumbnail = observer(function LayoutThumbnail({
  layout,
  number,
  slide,
  page,
  tagId,
  aspectRatio,
  height,
}: LayoutThumbnailProps) {
  const { editorStore, services } = useStores();
  const { color, radius } = useTheme();
  const { presentationFragment } = layout;
  const start = useTask();

  const { execute: download } = useCancellableFlow();
  // Its identity changes with the layout, so the effect below loads again when the thumbnail is
  // given another one. React takes what this returns as the effect's cleanup, so it must stay
  // undefined or a function.
  const load = useCallback(() => start(() => download(layout.fetchPresentationFragment())), [layout, download, start]);
  useEffect(load, [load]);
  const isLost = layout.fetchPresentationFragmentLoadingState === LoadingState.NO_CONNECTION;
  // The timer runs only while the state is NO_CONNECTION. Any other state clears it, and a later
  // loss waits the full 3000 ms before the first new attempt.
  useEffect(() => {
    if (!isLost) return undefined;
    const timer = setInterval(load, pause);
    return () => clearInterval(timer);
  }, [isLost, load]);

  // Closing the sheet doesn't take the choice back.
  const { execute: apply } = useCancellableFlow({ disableUnmountAutoCleanup: true });
  // A tap does nothing until the fragment has arrived, nor while another layout is being applied,
  // so two choices don't overlap.
  const choose = async () => {
    const { assets } = editorStore;
    if (!presentationFragment || !assets || assets.isApplyingLayout) return;
    // Logged before the layout is applied, while the slide can still tell the old layout's id.
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Layout changed picked', {
      slideIndex: slide.index,
      oldLayoutId: slide.getSelectedLayoutAssetId(page),
      newLayoutId: layout.id,
    });
    // The buzz waits for this, so a layout that fails to apply gives none.
    await apply(assets.applyLayoutForSlide(slide.id, layout.id, tagId, page, EditorType.YOL));
    haptics.impact('heavy');
  };

  const isSelected = slide.getSelectedLayoutAssetId(page) === layout.id;
  const frame = useAnimatedSelectionStyle(isSelected);
  const progress = useSelectionProgress(isSelected);
  // Each pair runs from unselected to selected: progress 0 gives gray 100 with a gray 300 border,
  // 1 gives check 200 with check 400.
  const [grounds, borders] = [
    [color.gray[100], color.check[200]],
    [color.gray[300], color.check[400]],
  ];
  const componentLook = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], grounds),
    borderColor: interpolateColor(progress.get(), [0, 1], borders),
  }));
  // Height and ratio fix the size before the boxes are known, so nothing jumps when they arrive: a
  // height of 80 with a ratio of 1.5 is 120 wide.
  return (
    <Touchable
      testID="LayoutThumbnail"
      accessibilityLabel={`${t('tabSlideEditor:layoutPickerBottomSheetTitle.text')} ${number}`}
      role="radio"
      aria-checked={isSelected}
      aria-busy={!presentationFragment}
      onPress={() => start(choose)}
    >
      <Animated.View style={[{ height, aspectRatio, padding: 4, borderWidth: 1.5, borderRadius: radius[1] }, frame]}>
        <View style={{ flex: 1, overflow: 'hidden', borderRadius: radius[1], backgroundColor: color.white }}>
          {presentationFragment?.components.map((component) => (
            <Animated.View
              key={component.id}
              style={[getFrameStyle(component), { borderWidth: StyleSheet.hairlineWidth }, componentLook]}
            />
          ))}
        </View>
      </Animated.View>
    </Touchable>
  );
});
