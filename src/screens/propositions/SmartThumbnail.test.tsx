import { act, fireEvent, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../tests/renderInApp';
import { SmartThumbnail } from './SmartThumbnail';

const photos = new Map([
  ['beach', { uri: 'beach.jpg', ratio: 1.5 }],
  ['anna', { uri: 'anna.jpg', ratio: 0.75 }],
]);
const stores = { photoStore: { sync: { syncedPhotos: photos } } } as unknown as RootStore;
const slot = { x: 0.25, y: 0, width: 0.5, height: 1, rotation: 90 };

const show = (thumbnailUrl: string, photoIds: string[], ratio = 2) => {
  const picture = observable({ thumbnailUrl, ratio, imageSlots: [slot, slot] });
  renderInApp(
    <RootStoreProvider value={stores}>
      <SmartThumbnail smartThumbnailProps={picture} photoIds={photoIds} />
    </RootStoreProvider>,
  );
  return picture;
};

const addresses = (testId: RegExp) =>
  screen.queryAllByTestId(testId).map((view) => view.querySelector('img')?.getAttribute('src') ?? 'empty');

test('each photo lies in its slot; one that the phone has lost leaves it empty, and one too many is left out', () => {
  show('book.jpg', ['beach', 'deleted', 'beach']);
  expect(addresses(/SmartThumbnailImage__slot/)).toEqual(['beach.jpg', 'empty']);
  const { width, height, left } = getComputedStyle(screen.getByTestId('SmartThumbnailImage__slot-0'));
  expect([width, height, left]).toEqual(['48px', '48px', '24px']);
});

test('an upright photo loses less at the top, where heads are', () => {
  show('book.jpg', ['beach', 'anna']);
  const positions = screen
    .getAllByTestId(/SmartThumbnailImage__slot/)
    .map((view) => view.querySelector('img')?.style.objectPosition);
  expect(positions).toEqual(['center', '50% 33%']);
});

test('without a picture of the product there is only the placeholder', () => {
  show('', ['beach']);
  expect(screen.getByTestId('SmartThumbnailImage__placeholder')).toBeTruthy();
  expect(screen.queryByTestId('SmartThumbnailImage__slot-0')).toBeNull();
});

test('photos keep to their frames when the picture turns out to have another shape', () => {
  const picture = show('book.jpg', ['beach']);
  act(() => runInAction(() => void (picture.ratio = 0.5)));
  const { width, height, left } = getComputedStyle(screen.getByTestId('SmartThumbnailImage__slot-0'));
  expect([width, height, left]).toEqual(['24px', '96px', '12px']);
});

test('a picture that nobody has measured takes the shape in which it first arrives', () => {
  show('cover.jpg', ['beach'], 1);
  const image = screen.getByTestId('SmartThumbnailImage').querySelector('img')!;
  const load = (naturalWidth: number, naturalHeight: number) => {
    Object.defineProperties(image, {
      naturalWidth: { value: naturalWidth, configurable: true },
      naturalHeight: { value: naturalHeight, configurable: true },
    });
    fireEvent.load(image);
  };
  load(800, 400);
  // A phone has made it smaller.
  load(97, 48);
  const { width, height, left } = getComputedStyle(screen.getByTestId('SmartThumbnailImage__slot-0'));
  expect([width, height, left]).toEqual(['48px', '48px', '24px']);
});
