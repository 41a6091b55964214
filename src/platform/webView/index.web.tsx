import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { isRecord } from '@/common/isRecord';
import { fromFrameAddress, toFrameAddress } from './frameAddress';
import { mayLoad } from './mayLoad';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps } from './types';

type PageWindow = Window & { ReactNativeWebView?: { postMessage(data: string): void } };

/** A page of another origin hides where it leads to. The local gates' pages tell it, and wait for the answer. */
interface Announcement {
  readonly url: string;
  readonly title: string;
}

const isAnnouncement = (data: unknown): data is Announcement =>
  isRecord(data) && typeof data.url === 'string' && typeof data.title === 'string';

const notConnected = -1009;
const failed = -1;

/** In place of a page that can't be reached, the browser shows one of its own, which doesn't tell why. */
const findCause = (address: string): Promise<number> =>
  fetch(address, { method: 'HEAD' }).then(
    () => failed,
    () => notConnected,
  );

/** A frame. Pages of another origin are closed to the app: it can only show them. */
export function WebView(props: WebViewProps) {
  const { source, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [loads, setLoads] = useState(0);
  const current = useRef(props);
  useEffect(() => {
    current.current = props;
  });
  const address = toFrameAddress(source.uri);

  useImperativeHandle(ref, () => ({
    reload: () => setLoads((count) => count + 1),
    injectJavaScript: (script) => {
      const page = frame.current?.contentDocument;
      if (!page) return;
      // A script of the page's own: as on phones, what fails in it does not fail here.
      const element = page.createElement('script');
      element.textContent = script;
      page.documentElement.append(element);
      element.remove();
    },
  }));

  useEffect(() => {
    const listener = ({ source: sender, origin, data }: MessageEvent) => {
      const page = frame.current?.contentWindow;
      if (!page || sender !== page) return;
      if (typeof data === 'string') current.current.onMessage?.(data);
      else if (isAnnouncement(data) && origin === new URL(frame.current?.src ?? '', location.href).origin) {
        page.postMessage({ announced: data.url, isAllowed: mayLoad(current.current, data) }, origin);
      }
    };
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const onLoad = async (element: HTMLIFrameElement) => {
    const { contentDocument: page, contentWindow } = element;
    const isOwn = new URL(address, location.href).origin === location.origin;
    if (!navigator.onLine || (isOwn && !page)) {
      const code = navigator.onLine ? await findCause(address) : notConnected;
      // Another try may have begun.
      if (frame.current === element) current.current.onError?.({ code });
      return;
    }
    // For screen readers. Another origin doesn't tell what its page is called.
    element.title = page?.title || document.title;
    if (page && contentWindow) {
      const mayOpen = (url: string) => mayLoad(current.current, { url: fromFrameAddress(url) });
      if (page.URL !== address && !mayOpen(page.URL)) return;
      (contentWindow as PageWindow).ReactNativeWebView = {
        postMessage: (data) => current.current.onMessage?.(data),
      };
      page.addEventListener('click', (event) => {
        if (event.isTrusted) current.current.onTouch?.();
        followLink(event, mayOpen);
      });
    }
    current.current.onLoad?.();
  };

  return (
    <iframe
      // A new frame for each address: changing the address of one would add a step to the browser's history.
      key={`${loads} ${address}`}
      ref={frame}
      src={address}
      allow="autoplay; payment"
      referrerPolicy={source.headers?.Referer === '' ? 'no-referrer' : undefined}
      onLoad={({ currentTarget }) => void onLoad(currentTarget)}
      style={{ display: 'block', flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}

/** Links that ask for a new window open in the same frame, as on phones. */
function followLink(event: MouseEvent, mayOpen: (url: string) => boolean): void {
  const link = (event.target as Element | null)?.closest?.('a');
  if (!link?.href) return;
  link.removeAttribute('target');
  if (mayOpen(link.href)) link.href = toFrameAddress(link.href);
  else event.preventDefault();
}
