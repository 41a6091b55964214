import { useEffect, useRef, useState } from 'react';
import { WebView, type WebViewHandle } from '@/platform/webView';
import { getProductCardVideoTemplate } from './getProductCardVideoTemplate';
import { readPlayerMessage } from './readPlayerMessage';
import { videoService } from './videoService';

interface VimeoVideoPlayerProps {
  videoId: string;
  isActive: boolean;
  /** Also when the film can't be shown. */
  onEnded: () => void;
  /** The film runs. */
  onLoadEnd: () => void;
}

/** The video service's own player, without controls. Each change of `isActive` loads its page again. */
export function VimeoVideoPlayer({ videoId, isActive, onEnded, onLoadEnd }: VimeoVideoPlayerProps) {
  const page = useRef<WebViewHandle>(null);
  const [turn, setTurn] = useState({ isActive, isGone: false });
  if (turn.isActive !== isActive) setTurn({ isActive, isGone: false });
  useEffect(() => {
    if (videoId) return undefined;
    // A film without an id fails like any other. Not at once: a carousel that is being set up doesn't move yet.
    const timer = setTimeout(onEnded);
    return () => clearTimeout(timer);
    // oxlint-disable-next-line react/exhaustive-deps -- told once each time its page would load
  }, [videoId, isActive]);
  if (!videoId || turn.isGone) return null;
  const uri = videoService.getPlayerAddress(videoId, isActive);

  return (
    <WebView
      ref={page}
      source={{ uri, headers: { Referer: '' } }}
      onLoad={() => page.current?.injectJavaScript(getProductCardVideoTemplate(uri))}
      onMessage={(message) => readPlayerMessage(message, { onEnded, onLoadEnd })}
      onError={onEnded}
      onHttpError={onEnded}
      onGone={() => {
        setTurn({ isActive, isGone: true });
        onEnded();
      }}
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
