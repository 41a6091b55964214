/*
 * Checks that a photo mirrored on its page is mirrored in the image editor too, by setting the
 * flag on the document's photo and reading the rendered style.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { openSlides } from '../../../../tests/openSlides';
import { ImageWithCropper } from './ImageWithCropper';

test.each([
  [true, 'scaleX(-1)'],
  [false, ''],
])('a photo is cropped as its page shows it (mirrored: %s)', async (imageFlippedHorizontally, transform) => {
  const { editorStore, presentation, render } = await openSlides('canvas', (segments) => {
    const photo = segments.presentation.slides.get(0)!.components.find((comp) => comp instanceof ContentImageData);
    Object.assign(photo!, { imageFlippedHorizontally });
  });
  editorStore.imageEditor.init(presentation.imageSlots[0]!, { top: 0, bottom: 0 });
  render(<ImageWithCropper imageEditor={editorStore.imageEditor} />);
  // The mirroring sits on the picture inside the box, because the box's own transform holds the
  // rotation.
  expect((screen.getByTestId('CroppedPhoto').firstElementChild as HTMLElement).style.transform).toBe(transform);
});
