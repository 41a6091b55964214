import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/renderInApp';
import { ProductCardVideo } from './ProductCardVideo';
import { videoService } from './videoService';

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
