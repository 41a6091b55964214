import { expect, test, vi } from 'vitest';
import { PhotoAnalyserService } from './PhotoAnalyserService';

const photos = ['1', '2', '3', '4', '5', '6', '7'].map((id) => ({ id, width: 4000, height: 3000 }));
const box = { x: 0.1, y: 0.2, width: 0.3, height: 0.4 };

test('photos are searched three at a time, and each is told as soon as it is done', async () => {
  let [running, most] = [0, 0];
  const search = async () => {
    most = Math.max(most, (running += 1));
    await Promise.resolve();
    running -= 1;
    return { boundingBoxes: [box], orientation: 6 };
  };
  const service = new PhotoAnalyserService({ findImportantBoundingBoxesInPhoto: search });
  const listener = vi.fn<() => void>();
  await service.findImportantBoundingBoxesInPhoto(photos, listener);
  expect(most).toBe(3);
  expect(listener).toHaveBeenCalledTimes(7);
  expect(listener).toHaveBeenLastCalledWith('7', [expect.objectContaining(box)], 6);
});

test('a failed search ends the work, but not the searches beside it', async () => {
  const asked: string[] = [];
  const search = async (id: string) => {
    asked.push(id);
    if (id === '2') throw new Error('no memory');
    return { boundingBoxes: [], orientation: 0 };
  };
  const service = new PhotoAnalyserService({ findImportantBoundingBoxesInPhoto: search });
  const listener = vi.fn<(id: string) => void>();
  await expect(service.findImportantBoundingBoxesInPhoto(photos, listener)).rejects.toThrow('no memory');
  await Promise.resolve();
  expect(asked).toEqual(['1', '2', '3']);
  expect(listener.mock.calls.map(([id]) => id)).toEqual(['1', '3']);
});
