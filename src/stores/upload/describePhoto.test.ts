/*
 * Checks which MIME type a photo is announced with when its library path and its filename disagree
 * or lack an ending. The file system is mocked and the photo has a real width and height, so
 * neither a file nor an image measurement is needed.
 */
import { expect, test, vi } from 'vitest';
import { describePhoto } from './describePhoto';

vi.mock('@/platform/fileSystem', () => ({ fileSystem: { getInfo: async () => ({ size: 1, md5: '0' }) } }));

// In the second row the "#" part must be cut first: otherwise the ending would match no type and
// the filename would wrongly give image/heic.
test.each([
  ['IMG_1.HEIC', 'file:///var/mobile/Media/Mutations/IMG_1/FullSizeRender.jpg', 'image/jpeg'],
  ['IMG_1.HEIC', 'file:///var/mobile/Media/Mutations/IMG_1/FullSizeRender.jpg#YnBsaXN0MDDRAQJ', 'image/jpeg'],
  ['Trip #1.jpg', 'file:///var/mobile/Media/DCIM/Trip%20%231.jpg', 'image/jpeg'],
  ['Trip #1.jpg', undefined, 'image/jpeg'],
  ['IMG_1.HEIC', 'file:///var/mobile/Media/DCIM/IMG_1.HEIC', 'image/heic'],
  ['IMG_1.JPG', 'file:///var/mobile/Media/DCIM/IMG_1', 'image/jpeg'],
  ['IMG_1.png', undefined, 'image/png'],
  ['scan', undefined, 'image/*'],
])('"%s", kept as %s, is announced as %s', async (filename, libraryPath, mimeType) => {
  const photo = { uri: 'ph://1', localUri: 'ph://1', libraryPath, filename, width: 4, height: 3, creationTime: 1 };
  expect(await describePhoto(photo, { photoUuid: 'uuid' })).toMatchObject({ uri: 'ph://1', filename, mimeType });
});
