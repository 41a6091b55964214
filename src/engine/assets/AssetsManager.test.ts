import { beforeEach, expect, test } from 'vitest';
import { AFSize } from '@/engine/base/AFSize';
import { SG } from '@/engine/base/SG';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { FileData } from '@/engine/model/project/FileData';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { ImageAssetData } from '@/engine/model/project/ImageAssetData';
import { SM } from '@/engine/settings/SM';
import { AssetsManager } from './AssetsManager';
import { AssetsModel } from './AssetsModel';
import { CollectionItem } from './CollectionItem';
import { LibraryActions } from './LibraryActions';
import { LibraryPhotoRepositoryUtil } from './LibraryPhotoRepositoryUtil';

let manager: AssetsManager;

beforeEach(() => {
  SM.assets = new AssetsModel();
  manager = new AssetsManager(SM.assets);
  SG.assets = manager;
});

const image = (id: string, url = '') => Object.assign(new ImageAssetData(), { id, url });

test("the app's fonts are listed once, and only into an empty list", () => {
  const ids = manager.listAllAssets(AssetCategory.FONT);
  expect(new Set(ids).size).toBe(34);
  expect(manager.listAllAssets(AssetCategory.FONT)).toEqual(ids);
  expect(() => manager.listAllAssets(AssetCategory.MASK)).toThrow('only fonts');

  SM.assets.font.clear();
  manager.addFontAssets([new FontAssetData()]);
  expect(manager.listAllAssets(AssetCategory.FONT)).toHaveLength(1);
});

test('a face that a family lacks has no stand-in', () => {
  manager.listAllAssets(AssetCategory.FONT);
  const faces = (family: string) =>
    [
      [false, false],
      [true, false],
      [false, true],
      [true, true],
    ].map(([bold, italic]) => manager.getFontFaceData(family, bold, italic)?.fontFamily);
  expect(faces('Caveat Brush')).toEqual(['CaveatBrush-Regular', undefined, undefined, undefined]);
  expect(faces('Oregano')).toEqual(['Oregano-Regular', undefined, 'Oregano-Italic', undefined]);
  expect(faces('Nobody')).toEqual([undefined, undefined, undefined, undefined]);
  expect(JSON.stringify(manager.getFontFaceData('Lora', true, true))).toBe(
    '{"__type":"FontFaceAssetData","url":"Lora","fontFamily":"Lora-BoldItalic","weight":700,"slant":"ITALIC","stretch":"NORMAL"}',
  );
});

test('a record replaces the one of its id and moves to the end; two new ones with one id both stay', () => {
  manager.addAssets([image('a'), image('b')], AssetCategory.BACKGROUND);
  manager.addAssets([image('a', 'new'), image('c', '1'), image('c', '2')], AssetCategory.BACKGROUND);
  expect(SM.assets.background.map(({ id, url }) => id + url)).toEqual(['b', 'anew', 'c1', 'c2']);
});

test('the missing assets are those that the presentation uses and the catalogue lacks', () => {
  const slide = new SlideData();
  const clipart = Object.assign(new ClipartData(), { assetId: 'sun' });
  const slot = Object.assign(new ContentImageData(), { maskId: 'heart', fileData: new FileData('1', 'userMedia') });
  slide.components.push(clipart, slot);
  slide.background.primary.fileData = new FileData('linen', 'background');
  // The first background covers the second one.
  slide.background.secondary.fileData = new FileData('night', 'background');
  const presentation = new PresentationModel();
  presentation.slides.push(slide);

  const missing = Array.from(manager.getMissingAssets(presentation), ([category, users]) => [category, ...users]);
  expect(missing).toEqual([
    ['background', ['linen', [slide.background.primary]]],
    ['clipart', ['sun', [clipart]]],
    ['mask', ['heart', [slot]]],
  ]);

  slide.background.secondary.fileData = new FileData('beach', 'themePhoto');
  expect([...manager.getUsedAssetsIdsInProject(AssetCategory.THEME_PHOTO, presentation).keys()]).toEqual(['beach']);
  slide.background.secondary.fileData = null;

  presentation.additionalFields.assetsMaskData.push(image('heart'));
  manager.addAndClearPreSavedAssetsFromPresentation(presentation);
  manager.addAssets([image('linen')], AssetCategory.BACKGROUND);
  manager.addAssets([image('sun')], AssetCategory.CLIPART);
  expect(manager.getMissingAssets(presentation).size).toBe(0);
});

test('photos are looked up on the phone, backgrounds in the catalogue', () => {
  const background = new FileData('linen', 'background');
  expect(() => LibraryActions.isUserPhotoAvailable('1')).toThrow('must be overwrite');
  expect(LibraryActions.isFileDataAvailable(background)).toBe(false);

  LibraryActions.getPhotoData = (id) => (id === '1' ? { width: 4000, height: 3000 } : undefined);
  SM.assets.background.push(Object.assign(image('linen'), { originalImageSize: new AFSize(800, 600) }));
  expect(LibraryActions.getOriginalSize(new FileData('1', 'themePhoto'))).toEqual(new AFSize(4000, 3000));
  expect(LibraryActions.getOriginalSize(new FileData('2', 'userMedia'))).toBeNull();
  expect(LibraryActions.getOriginalSize(background)).toEqual(new AFSize(800, 600));
  expect(LibraryActions.isUserPhotoAvailable('2')).toBe(false);
});

test('only library items and image references can be photos of the user', () => {
  const item = new CollectionItem();
  expect(LibraryPhotoRepositoryUtil.isUserPhoto(item)).toBe(false);
  item.repository = { name: 'userMedia' };
  expect(LibraryPhotoRepositoryUtil.isUserPhoto(item)).toBe(true);
  expect(LibraryPhotoRepositoryUtil.isUserPhoto({ repository: 'userMedia' } as FileData)).toBe(false);
});
