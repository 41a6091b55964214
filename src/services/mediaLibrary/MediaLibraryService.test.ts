import { beforeAll, expect, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { photoLibrary, recentAlbumId } from '@/platform/photoLibrary';
import { MediaLibraryService } from './MediaLibraryService';

beforeAll(() => installTexts('en', 'quillmere'));

test('all photos come first, then the albums with the newest ones', async () => {
  const album = (id: string, newestTime: number) => {
    return { id, title: id, newestTime, assetCount: 1, type: 'album', thumbnail: { uri: '' } } as const;
  };
  const getAlbums = async () => [album('Town', 20), album(recentAlbumId, 30), album('Sea', 30)];
  const albums = await new MediaLibraryService({ ...photoLibrary, getAlbums }).getAlbums();
  expect(albums.map(({ title }) => title)).toEqual(['Recent', 'Sea', 'Town']);
});
