import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';
import { useStores } from '@/stores/useStores';
import { FullScreenLoadingProgress } from '@/ui/components/displays/FullScreenLoadingProgress';

/** Covers its parent while a layout is being applied: what is changed in that time would be lost. */
export const LayoutProgress = observer(function LayoutProgress() {
  const { assets } = useStores().editorStore;
  if (!assets?.isApplyingLayout) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { zIndex: SlideLayerDepth.PRESENTATION_PAGE_BUTTON + 1 }]}>
      <FullScreenLoadingProgress />
    </View>
  );
});
