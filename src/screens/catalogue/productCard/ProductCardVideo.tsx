import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { ProductCardUtil } from './ProductCardUtil';
import { ProductCardVideoProgress } from './ProductCardVideoProgress';
import { videoService } from './videoService';
import { VimeoVideoPlayer } from './VimeoVideoPlayer';

interface ProductCardVideoProps {
  /** Its address. */
  video: string;
  isActive: boolean;
  /** With nothing else to move on to, the film plays again. */
  isOnlyItem: boolean;
  onVideoEnded: () => void;
}

export function ProductCardVideo({ video, isActive, isOnlyItem, onVideoEnded }: ProductCardVideoProps) {
  const [videoId] = useState(() => videoService.getVideoId(video));
  const [loadingState, setLoadingState] = useState<LoadingState>(LoadingState.LOADING);
  const [plays, setPlays] = useState(0);
  const [wasActive, setWasActive] = useState(isActive);
  // The player loads its page again, which is black until the film runs.
  if (wasActive !== isActive) {
    setWasActive(isActive);
    setLoadingState(LoadingState.LOADING);
  }
  const { height } = ProductCardUtil.getCarouselSizes();

  return (
    <View style={{ flex: 1 }}>
      <ProductCardVideoProgress loadingState={loadingState} videoId={videoId}>
        <View style={{ height, width: (height * 16) / 9 }}>
          <VimeoVideoPlayer
            key={plays}
            videoId={videoId}
            isActive={isActive}
            onLoadEnd={() => setLoadingState(LoadingState.DONE)}
            onEnded={() => {
              // One that never ran would fail again at once.
              if (isOnlyItem && loadingState === LoadingState.DONE) setPlays(plays + 1);
              setLoadingState(LoadingState.LOADING);
              // One out of sight can only have failed, and is loaded again when its turn comes.
              if (isActive) onVideoEnded();
            }}
          />
        </View>
      </ProductCardVideoProgress>
      {/* Takes the touches, so that a swipe over the film moves the carousel. */}
      <View style={StyleSheet.absoluteFill} />
    </View>
  );
}
