import { useEffect, useRef } from 'react';
import { getProductCardVideoTemplate } from './getProductCardVideoTemplate';
import { readPlayerMessage } from './readPlayerMessage';
import { videoService } from './videoService';
import type { VimeoVideoPlayerProps } from './vimeoVideoPlayerProps';

/** The window of a page that posts its messages the way it does on phones. */
type PlayerWindow = Window & { ReactNativeWebView?: { postMessage(message: string): void } };

export function VimeoVideoPlayer({ videoId, isActive, onEnded, onLoadEnd }: VimeoVideoPlayerProps) {
  const listener = useRef({ onEnded, onLoadEnd });
  useEffect(() => {
    listener.current = { onEnded, onLoadEnd };
  });
  useEffect(() => {
    if (!videoId) listener.current.onEnded();
    // oxlint-disable-next-line react/exhaustive-deps -- told once
  }, []);
  const address = videoService.getPlayerAddress(videoId, isActive);

  const inject = (frame: HTMLIFrameElement) => {
    const page = frame.contentDocument;
    if (!page) {
      // A page of another origin can't be listened to: the film shows, and a swipe moves on. One of our own
      // origin is only closed to us when it is the browser's error page.
      const isForeign = new URL(address, location.href).origin !== location.origin;
      if (isForeign) listener.current.onLoadEnd();
      else listener.current.onEnded();
      return;
    }
    (frame.contentWindow as PlayerWindow).ReactNativeWebView = {
      postMessage: (message) => readPlayerMessage(message, listener.current),
    };
    const script = page.createElement('script');
    script.textContent = getProductCardVideoTemplate(address);
    page.body.append(script);
  };

  return (
    <iframe
      // A new frame for each address: changing the address of one would add a step to the browser's history.
      key={address}
      src={address}
      title="Video"
      aria-hidden
      tabIndex={-1}
      allow="autoplay; fullscreen"
      referrerPolicy="no-referrer"
      onLoad={({ currentTarget }) => inject(currentTarget)}
      style={{ width: '100%', height: '100%', border: 0 }}
    />
  );
}
