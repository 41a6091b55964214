import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../tests/renderInApp';
import { SmartThumbnail } from './SmartThumbnail';

const photos = new Map([['beach', { uri: 'beach.jpg', ratio: 1.5 }]]);
const stores = { photoStore: { sync: { syncedPhotos: photos } } } as unknown as RootStore;
const slot = { x: 0.25, y: 0, width: 0.5, height: 1, rotation: 90 };

const show = (thumbnailUrl: string, photoIds: string[]) =>
  renderInApp(
    <RootStoreProvider value={stores}>
      <SmartThumbnail smartThumbnailProps={{ thumbnailUrl, ratio: 2, imageSlots: [slot, slot] }} photoIds={photoIds} />
    </RootStoreProvider>,
  );

const addresses = (testId: RegExp) =>
  screen.queryAllByTestId(testId).map((view) => view.querySelector('img')?.getAttribute('src') ?? 'empty');

test('each photo lies in its slot; one that the phone has lost leaves it empty, and one too many is left out', () => {
  show('book.jpg', ['beach', 'deleted', 'beach']);
  expect(addresses(/SmartThumbnailImage__slot/)).toEqual(['beach.jpg', 'empty']);
  const { width, height, left } = getComputedStyle(screen.getByTestId('SmartThumbnailImage__slot-0'));
  expect([width, height, left]).toEqual(['48px', '48px', '24px']);
});

test('without a picture of the product there is only the placeholder', () => {
  show('', ['beach']);
  expect(screen.getByTestId('SmartThumbnailImage__placeholder')).toBeTruthy();
  expect(screen.queryByTestId('SmartThumbnailImage__slot-0')).toBeNull();
});
