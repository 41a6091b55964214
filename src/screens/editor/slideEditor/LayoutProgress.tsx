import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';
import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';
import { useStores } from '@/stores/useStores';
import { FullScreenLoadingProgress } from '@/ui/components/displays/FullScreenLoadingProgress';

/** In milliseconds: most layouts are there before, and a progress that only flashes would disturb. */
const patience = 300;

/** Covers its parent while a layout is being applied: the photo slots under a finger are about to be replaced. */
export const LayoutProgress = observer(function LayoutProgress() {
  const { assets } = useStores().editorStore;
  if (!assets?.isApplyingLayout) return null;
  return (
    <Animated.View
      testID="LayoutProgress"
      // Where less motion is wanted, it would come without the delay.
      entering={FadeIn.delay(patience).reduceMotion(ReduceMotion.Never)}
      style={[StyleSheet.absoluteFill, { zIndex: SlideLayerDepth.PRESENTATION_PAGE_BUTTON + 1 }]}
    >
      <FullScreenLoadingProgress />
    </Animated.View>
  );
});
