/*
 * Checks the pairing of device photo ids with the uuids that slots hold. The first tests cover the
 * pairs themselves: their order, replacement and removal. The later ones cover two phones that use
 * the same id for different photos, where the project's photo must give up the id without losing
 * its uuid, and must get it back on the phone that has it.
 */
import { expect, test } from 'vitest';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import { samplePhoto } from '@/editor/presentation/sampleEditor';
import { IdUuidMap } from './IdUuidMap';
import { ProjectPhotos } from './ProjectPhotos';

test('each id has one partner, and a pair that is set again goes to the end', () => {
  const map = new IdUuidMap([
    { id: 'a', uuid: 'u' },
    { id: 'b', uuid: 'v' },
  ]);
  map.set('a', 'u');
  expect(map.toArray().map(({ id }) => id)).toEqual(['b', 'a']);
  // Here c takes u away from a, which is left without a partner, so the pairs are b with v and c
  // with u.
  map.set('c', 'u');
  expect([map.getUuid('a'), map.getId('u'), map.size]).toEqual([undefined, 'c', 2]);
  // The first deletion removes the pair from both sides, so deleting b afterwards finds nothing.
  expect([map.deleteByUuid('v'), map.deleteById('b'), map.hasUuid('v')]).toEqual([true, false, false]);
});

test('a photo keeps its uuid until nothing uses it', () => {
  const photos = new ProjectPhotos({ sync: { syncedPhotos: new Map() } });
  const uuid = photos.add('a');
  photos.add('b');
  expect(photos.add('a')).toBe(uuid);
  // Adding a again keeps its uuid but moves the pair to the end.
  expect(photos.getIds()).toEqual(['b', 'a']);
  photos.removeUnusedDevicePhotos([uuid]);
  expect(photos.getIds()).toEqual(['a']);
  photos.setSelectedImageSlotIndex(3);
  photos.dispose();
  expect([photos.getUuids(), photos.selectedImageSlotIndex]).toEqual([[], null]);
});

const taken = (filename: string, creationTime: number): DevicePhoto => ({
  ...samplePhoto('17'),
  filename,
  creationTime,
});
const [beach, cat] = [taken('beach.jpg', 1), taken('cat.jpg', 2)];

test('a photo of another phone is missing, and leaves its id to the photo that this phone has under it', () => {
  const syncedPhotos = new Map<string, DevicePhoto>();
  const photos = new ProjectPhotos({ sync: { syncedPhotos } });
  const entry = { photo: beach, photoUuid: 'beach' };
  photos.updateFromJSON([entry]);
  expect(photos.getId('beach')).toBe('17');

  // Access to the photos is given later.
  syncedPhotos.set('17', cat);
  // Asking for the id notices that 17 is now the cat, and files the beach under its own uuid,
  // which the device doesn't have.
  expect(syncedPhotos.has(photos.getId('beach')!)).toBe(false);
  const uuid = photos.add('17');
  expect(uuid).not.toBe('beach');
  const saved = [...photos.getActualPhotoIdUuidArrayForSave(), ...photos.getMissingPhotos(['beach', uuid])];
  expect(saved).toEqual([{ photo: cat, photoUuid: uuid }, entry]);

  // Both saved photos carry the id 17. On either phone, the one that matches gets 17 and the other
  // falls back to its uuid.
  for (const [here, found, missing] of [
    [cat, uuid, 'beach'],
    [beach, 'beach', uuid],
  ] as const) {
    const reopened = new ProjectPhotos({ sync: { syncedPhotos: new Map([['17', here]]) } });
    reopened.updateFromJSON(saved);
    expect([reopened.getId(found), reopened.getId(missing)]).toEqual(['17', missing]);
  }
});

// A different name or a different time alone doesn't make another photo; beach and cat differ in
// both.
test.each([
  ['renamed', taken('sea.jpg', 1)],
  ['copied at another time', taken('beach.jpg', 2)],
  ['known by its id only', null],
])('a photo that was %s is the same', (_change, photo) => {
  const photos = new ProjectPhotos({ sync: { syncedPhotos: new Map([['17', beach]]) } });
  photos.updateFromJSON([{ photo, photoId: '17', photoUuid: 'beach' }]);
  // The entry holds the photo as the device has it now, not as it was saved.
  expect(photos.getActualPhotoIdUuidArrayForSave()).toEqual([{ photo: beach, photoUuid: 'beach' }]);
});
