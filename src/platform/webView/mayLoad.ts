import type { WebViewProps } from './types';

type Decision = Pick<WebViewProps, 'onShouldStartLoadWithRequest' | 'onOtherApp'>;
type PageRequest = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

/** Other addresses are those of other apps, and none of them loads in the view. */
const isOfPage = (url: string) => /^(https?|about|blob|data):/i.test(url);

export function mayLoad({ onShouldStartLoadWithRequest, onOtherApp }: Decision, request: PageRequest): boolean {
  if (isOfPage(request.url)) return onShouldStartLoadWithRequest?.(request) ?? true;
  onOtherApp?.(request.url);
  return false;
}
