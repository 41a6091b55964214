import { act } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import type { WebViewProps } from '@/platform/webView';
import { renderInApp } from '../../../../tests/renderInApp';
import { ProductCardVideo } from './ProductCardVideo';
import { videoService } from './videoService';

const player = vi.hoisted(() => ({ props: {} as WebViewProps, views: 0 }));
vi.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    useState(() => (player.views += 1));
    player.props = props;
    return <p>film</p>;
  },
}));

test('a film that cannot be shown is passed over when its turn comes, and not before', async () => {
  vi.spyOn(videoService, 'getVideoId').mockReturnValue('');
  vi.spyOn(videoService, 'getThumbnail').mockResolvedValue('');
  const onVideoEnded = vi.fn<() => void>();
  const show = (isActive: boolean) => (
    <ProductCardVideo video="" isActive={isActive} isOnlyItem={false} onVideoEnded={onVideoEnded} />
  );
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));

  const { rerender } = renderInApp(show(false));
  await settle();
  expect(onVideoEnded).not.toHaveBeenCalled();
  rerender(show(true));
  await settle();
  expect(onVideoEnded).toHaveBeenCalledTimes(1);
});

test('a film that the phone has ended is passed over, and has a new view when its turn comes again', () => {
  vi.spyOn(videoService, 'getVideoId').mockReturnValue('7');
  vi.spyOn(videoService, 'getThumbnail').mockResolvedValue('');
  const onVideoEnded = vi.fn<() => void>();
  const show = (isActive: boolean) => (
    <ProductCardVideo video="" isActive={isActive} isOnlyItem={false} onVideoEnded={onVideoEnded} />
  );
  const { rerender, queryByText } = renderInApp(show(true));
  act(() => player.props.onGone?.(''));
  expect(queryByText('film')).toBeNull();
  expect(onVideoEnded).toHaveBeenCalledTimes(1);

  rerender(show(false));
  rerender(show(true));
  expect(queryByText('film')).not.toBeNull();
  expect(player.views).toBe(2);
});
