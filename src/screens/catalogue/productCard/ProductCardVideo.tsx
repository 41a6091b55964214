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
  onVideoEnded: () => void;
}

export function ProductCardVideo({ video, isActive, onVideoEnded }: ProductCardVideoProps) {
  const [videoId] = useState(() => videoService.getVideoId(video));
  const [loadingState, setLoadingState] = useState<LoadingState>(LoadingState.LOADING);
  const { height } = ProductCardUtil.getCarouselSizes();

  return (
    <View style={{ flex: 1 }}>
      <ProductCardVideoProgress loadingState={loadingState} videoId={videoId}>
        <View style={{ height, width: (height * 16) / 9 }}>
          <VimeoVideoPlayer
            videoId={videoId}
            isActive={isActive}
            onLoadEnd={() => setLoadingState(LoadingState.DONE)}
            onEnded={() => {
              setLoadingState(LoadingState.LOADING);
              onVideoEnded();
            }}
          />
        </View>
      </ProductCardVideoProgress>
      {/* Takes the touches, so that a swipe over the film moves the carousel. */}
      <View style={StyleSheet.absoluteFill} />
    </View>
  );
}
