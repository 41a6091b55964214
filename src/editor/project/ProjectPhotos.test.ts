import { expect, test } from 'vitest';
import { IdUuidMap } from './IdUuidMap';
import { ProjectPhotos } from './ProjectPhotos';

test('each id has one partner, and a pair that is set again goes to the end', () => {
  const map = new IdUuidMap([
    { id: 'a', uuid: 'u' },
    { id: 'b', uuid: 'v' },
  ]);
  map.set('a', 'u');
  expect(map.toArray().map(({ id }) => id)).toEqual(['b', 'a']);
  map.set('c', 'u');
  expect([map.getUuid('a'), map.getId('u'), map.size]).toEqual([undefined, 'c', 2]);
  expect([map.deleteByUuid('v'), map.deleteById('b'), map.hasUuid('v')]).toEqual([true, false, false]);
});

test('a photo keeps its uuid until nothing uses it', () => {
  const photos = new ProjectPhotos({ sync: { syncedPhotos: new Map() } });
  const uuid = photos.add('a');
  photos.add('b');
  expect(photos.add('a')).toBe(uuid);
  expect(photos.getIds()).toEqual(['b', 'a']);
  photos.removeUnusedDevicePhotos([uuid]);
  expect(photos.getIds()).toEqual(['a']);
  photos.setSelectedImageSlotIndex(3);
  photos.dispose();
  expect([photos.getUuids(), photos.selectedImageSlotIndex]).toEqual([[], null]);
});
