import { fireEvent, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../tests/renderInApp';
import { PhotoSlider } from './PhotoSlider';

test('the slider takes a touch of its minimum, and says how many photos are chosen, not how many were wanted', () => {
  const selection = observable({ numberOfSelectedPhotos: 2 });
  // The product refuses one of the six.
  const updatePhotoSelection = (count: number) =>
    runInAction(() => (selection.numberOfSelectedPhotos = Math.min(count, 5)));
  const stores = {
    photoStore: { selection },
    editorStore: { photosLimits: { min: 3, max: 20 } },
    smartStore: { autoCreation: { updatePhotoSelection } },
  };
  renderInApp(
    <RootStoreProvider value={stores as never}>
      <PhotoSlider albumLength={6} />
    </RootStoreProvider>,
  );
  const slider = screen.getByRole('slider');
  const moveTo = (value: number) => {
    fireEvent.input(slider, { target: { value } });
    fireEvent(slider, new Event('change'));
  };
  fireEvent.pointerUp(slider);
  expect(screen.getByText('3 photos')).toBeTruthy();
  moveTo(5);
  moveTo(6);
  expect(screen.getByText('5 photos')).toBeTruthy();
});
