import type { WebViewProps } from './types';

type Decision = Pick<WebViewProps, 'onShouldStartLoadWithRequest' | 'onOtherApp'>;
type PageRequest = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

/** Other addresses are those of other apps, and none of them loads in the view. */
const isOfPage = (url: string) => /^(https?|about|blob|data):/i.test(url);

/** Pages for Android may name an app as in "intent://pay/1#Intent;scheme=bank;end". Opened, that is "bank://pay/1". */
function readIntent(url: string): string {
  const [, address, scheme] = /^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(url) ?? [];
  return scheme ? `${scheme}:${address}` : url;
}

export function mayLoad({ onShouldStartLoadWithRequest, onOtherApp }: Decision, request: PageRequest): boolean {
  if (isOfPage(request.url)) return onShouldStartLoadWithRequest?.(request) ?? true;
  onOtherApp?.(readIntent(request.url));
  return false;
}
