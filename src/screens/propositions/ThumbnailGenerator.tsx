import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { GeometryUtil } from '@/editor/util/GeometryUtil';
import { captureView } from '@/platform/viewCapture';
import { ProjectPageUI } from '@/screens/editor/cards/ProjectPageUI';
import { useStores } from '@/stores/useStores';
import { IsCaptured } from '@/ui/components/pictures/IsCaptured';

const padding = 20;

/** Shows the first slide alone, for testers who make the picture of a proposition from it. */
export const ThumbnailGenerator = observer(function ThumbnailGenerator() {
  const { editorStore, smartStore } = useStores();
  const { thumbnailGeneration } = smartStore;
  const view = useRef<View>(null);
  useEffect(() => {
    thumbnailGeneration.setViewShotRef({ capture: (options) => captureView(view, options) });
    return () => thumbnailGeneration.setViewShotRef(null);
  }, [thumbnailGeneration]);

  const frame = useWindowDimensions();
  const slide = editorStore.presentation?.slides[0];
  if (!slide) return null;
  const room = { width: frame.width - 2 * padding, height: frame.height / 2 - 2 * padding };
  const size = GeometryUtil.getMaxSizeWithRatioInBoundSize(slide.workspace?.pages[0]?.aspectRatio ?? 1, room);
  return (
    <View style={{ position: 'absolute', left: 0, right: 0, padding, alignItems: 'center' }}>
      <View ref={view} collapsable={false} style={size}>
        <IsCaptured value>
          <ProjectPageUI slide={slide} index={0} editable={false} withBackground={false} />
        </IsCaptured>
      </View>
    </View>
  );
});
