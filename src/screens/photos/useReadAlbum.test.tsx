import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { PhotoPage } from '@/platform/photoLibrary';
import { Album } from '@/stores/photo/Album';
import { fakeServices } from '../../../tests/fakeServices';
import { useReadAlbum } from './useReadAlbum';

test('an album that a change has replaced stays until the new one has been read', async () => {
  const page = { photos: [{ id: '1' }], hasNextPage: false } as unknown as PhotoPage;
  const getPagedPhotos = vi.fn<() => Promise<PhotoPage>>().mockResolvedValue(page);
  const services = { ...fakeServices(), mediaLibrary: { getPagedPhotos } } as never;
  const record = {
    id: 'sea',
    title: 'Sea',
    assetCount: 1,
    type: 'album',
    thumbnail: { uri: '' },
    newestTime: 0,
  } as const;
  const [before, after] = [new Album(record, services), new Album(record, services)];
  const { result, rerender } = renderHook(useReadAlbum, { initialProps: before });
  await act(async () => {});
  expect(result.current.photoIds).toEqual(['1']);

  getPagedPhotos.mockRejectedValueOnce(new Error('The photo library did not answer.'));
  await act(async () => rerender(after));
  rerender(after);
  expect(result.current).toBe(before);
  await after.fetchPhotos(false);
  rerender(after);
  expect(result.current).toBe(after);
});
