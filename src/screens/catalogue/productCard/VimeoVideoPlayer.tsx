import { useEffect } from 'react';
import { WebView } from 'react-native-webview';
import { getProductCardVideoTemplate } from './getProductCardVideoTemplate';
import { readPlayerMessage } from './readPlayerMessage';
import { videoService } from './videoService';
import type { VimeoVideoPlayerProps } from './vimeoVideoPlayerProps';

export function VimeoVideoPlayer({ videoId, isActive, onEnded, onLoadEnd }: VimeoVideoPlayerProps) {
  useEffect(() => {
    if (!videoId) onEnded();
    // oxlint-disable-next-line react/exhaustive-deps -- told once
  }, []);
  const uri = videoService.getPlayerAddress(videoId, isActive);

  return (
    <WebView
      source={{ uri, headers: { Referer: '' } }}
      injectedJavaScript={getProductCardVideoTemplate(uri)}
      onMessage={({ nativeEvent }) => readPlayerMessage(nativeEvent.data, { onEnded, onLoadEnd })}
      onError={onEnded}
      javaScriptEnabled
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      cacheEnabled
      cacheMode="LOAD_CACHE_ELSE_NETWORK"
      geolocationEnabled={false}
      style={{ flex: 1 }}
    />
  );
}
