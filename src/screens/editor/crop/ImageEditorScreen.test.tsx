/*
 * Checks that the image editor's screen goes back exactly once, whether its photo is gone or had
 * to stay. The bottom bar and the screen itself can each call router.back, so a change to either
 * may bring a second call or none. Each test opens the screen on the first slot through openCrop.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { beforeEach, expect, test } from 'vitest';
import { openSlides } from '../../../../tests/openSlides';
import { router } from '../../../../tests/expo-router';
import { ImageEditorScreen } from './ImageEditorScreen';

// The mock is shared by the tests, so its calls are cleared. Since mockClear returns the mock,
// itself a function, void keeps Vitest from running it as a cleanup.
beforeEach(() => void router.back.mockClear());

async function openCrop(group: 'canvas' | 'prints', printCount = 0) {
  const { stores, editorStore, presentation, render } = await openSlides(group);
  runInAction(() => {
    stores.photoStore.selection.selectedPhotoIds.push(...['1', '2', '3'].slice(0, printCount));
    if (printCount) presentation.addNewSlidesForSelection();
  });
  // Must come before rendering, since the screen goes back at once if the selected slot has no
  // photo.
  editorStore.projectPhotos.setSelectedImageSlotIndex(0);
  render(<ImageEditorScreen />);
  expect(router.back).not.toHaveBeenCalled();
  return presentation;
}

test('the screen closes once when the page below has emptied the slot', async () => {
  const presentation = await openCrop('canvas');
  await act(async () => presentation.imageSlots[0]!.clearSource());
  expect(router.back).toHaveBeenCalledOnce();
});

test.each([
  { what: 'a photo', group: 'canvas', printCount: 0, left: 0 },
  { what: 'one of several prints', group: 'prints', printCount: 2, left: 1 },
  { what: 'the last print, which stays,', group: 'prints', printCount: 1, left: 1 },
] as const)('"Remove" for $what closes the screen once', async ({ group, printCount, left }) => {
  const presentation = await openCrop(group, printCount);
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Remove' })));
  expect([router.back.mock.calls.length, presentation.imageSlotsWithSource.length]).toEqual([1, left]);
});

test('"Remove" empties one of two places on a card, and the card stays', async () => {
  const presentation = await openCrop('prints', 2);
  const [card, other] = presentation.slides;
  // Puts both photos on the first card, so that it no longer has just one, and "Remove" empties
  // the slot instead of deleting the card.
  await act(async () => {
    card!.components = [...card!.components, ...other!.components];
    presentation.deleteSlideById(other!.id, true);
  });
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Remove' })));
  expect(router.back).toHaveBeenCalledOnce();
  expect(presentation.slides.map(({ imageSlots }) => imageSlots.map(({ photo }) => photo?.id))).toEqual([
    [undefined, '2'],
  ]);
});
