/*
 * Checks how new prints get their frame, paper colour and crop from their style, and that
 * replacing, turning and moving a photo ends in the layout its style asks for. `open` sets up a
 * project of one style, drops the slide it comes with and adds slides for the chosen photos. The
 * tests then read the slots as rounded numbers, in fractions of the paper for the frame and of the
 * photo for the crop. The last test does the same with a card whose page grows between two
 * additions.
 */
import { expect, test } from 'vitest';
import type { RectRecord } from '@/common/Rect';
import { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { samplePrint } from '@/engine/operations/components/samplePrint';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { fakeServices } from '../../../tests/fakeServices';
import { createSampleProject, setUpSampleEngine } from '../../../tests/sampleEngine';
import type { ImageSlot } from './ImageSlot';
import { Presentation } from './Presentation';
import { sampleEditor, samplePhoto } from './sampleEditor';

/**
 * Width to height 2, 0.75 and 1: one wider than the paper's 1.5 and two narrower, so that fitting
 * leaves room on different sides.
 */
const photos = [
  samplePhoto('wide', [4000, 2000]),
  samplePhoto('tall', [3000, 4000]),
  samplePhoto('square', [3000, 3000]),
];

/** Paper of 180 × 120 mm with the photos on it, in the order given. */
function open(style: string, photoIds: readonly string[], fields = {}) {
  const { segments } = samplePrint(style, fields);
  const { host, selection } = sampleEditor(segments, { photos });
  const presentation = new Presentation(segments.presentation, host);
  presentation.deleteSlideById('slide0', true);
  // The selection has to be set before the slides are added, as the call takes no photos itself.
  selection.selectedPhotoIds = [...photoIds];
  presentation.addNewSlidesForSelection();
  return { presentation, host };
}

/**
 * Rounding lets `toEqual` compare fractions such as 5 / 180 with 0.028.
 */
const valuesOf = ({ x, y, width, height }: RectRecord) =>
  [x, y, width, height].map((value) => Number(value.toFixed(3)));
const describe = (slot: ImageSlot) => [slot.photo?.id, slot.imageRotated, valuesOf(slot), valuesOf(slot.imageRect)];

// On paper of 180 × 120 mm, a frame of 5 mm starts at 5 / 180 = 0.028 and 5 / 120 = 0.042. The
// wide photo fitted whole is 180 × 90 mm: 0.75 of the height, with 0.125 left above and below.
test.each([
  ['photo_fill_to_print', [0, 0, 1, 1]],
  ['photo_fill_with_frame', [0.028, 0.042, 0.944, 0.917]],
  ['photo_fit_to_print', [0, 0.125, 1, 0.75]],
  ['polaroid', [0.069, 0.055, 0.863, 0.693]],
])('a new print of the style %s has its frame and its paper, and a crop that fills the frame', (style, place) => {
  const { presentation } = open(style, ['wide'], { frame_color: '#112233', bg_color: '#112233' });
  const [slot] = presentation.imageSlots;
  expect(valuesOf(slot!)).toEqual(place);
  // The crop is in fractions of a photo twice as wide as high, so its true ratio is 2 × width /
  // height.
  expect((2 * slot!.imageRect.width) / slot!.imageRect.height).toBeCloseTo(slot!.ratio, 3);
  expect(presentation.slides[0]!.background.primary!.backgroundColor).toBe('#112233');
});

test('another photo lays the print out as a new one', () => {
  const photoIds = ['square', 'tall', 'wide'];
  const newPrints = open('photo_fit_to_print', photoIds).presentation.imageSlots.map(describe);
  const { presentation, host } = open('photo_fit_to_print', ['wide']);
  // The turn must be gone after the replacement, since `describe` compares the rotation too.
  presentation.imageSlots[0]!.updateRotation(2);
  host.projectPhotos.setSelectedImageSlotIndex(0);
  const replaced = photoIds.map((photoId) => {
    presentation.replacePhoto(photoId);
    return describe(presentation.imageSlots[0]!);
  });
  expect(replaced).toEqual(newPrints);
});

// Upright, the photo is half as wide as high. Fitted to 120 mm of height it is 60 mm wide, a third
// of 180. Filling 180 mm of width it would be 360 mm high, of which the paper shows a third.
test.each([
  ['photo_fit_to_print', [0.333, 0, 0.333, 1], [0, 0, 1, 1]],
  ['photo_fill_to_print', [0, 0, 1, 1], [0, 0, 1, 0.333]],
])('a photo that is turned upright and moved down on a print of the style %s', (style, place, crop) => {
  const { presentation } = open(style, ['wide']);
  const editor = new ImageEditor({ services: fakeServices(), presentation });
  editor.init(presentation.imageSlots[0]!, { top: 0, bottom: 0 });
  editor.rotateImage();
  editor.onPanStart({ absoluteX: 200, absoluteY: 300 }, false);
  // Far more than the photo can move, so the crop has to stop at its upper edge, with y at 0.
  editor.onPanUpdate({ translationX: 0, translationY: 5000 });
  editor.onApply();
  const [slot] = presentation.imageSlots;
  expect(slot!.imageRotated).toBe(1);
  expect(valuesOf(slot!)).toEqual(place);
  expect(valuesOf(slot!.imageRect)).toEqual(crop);
});

test('a new card is as large as the cards are by now, with its letters', async () => {
  setUpSampleEngine();
  const segments = await createSampleProject('cards');
  const { host, selection } = sampleEditor(segments, { photos });
  const presentation = new Presentation(segments.presentation, host);
  const addCard = (photoId: string) => {
    selection.selectedPhotoIds = [photoId];
    presentation.addNewSlidesForSelection();
  };
  addCard('wide');
  // The bleed adds 4 mm each way and stays as it is: 304 + 4 is twice 154, and 204 + 4 twice 104.
  Object.assign(segments.project.workspace!.pages.get(0)!, { width: 304, height: 204 });
  MobileUtil.calculateWorkspaceRects(segments);
  addCard('wide');
  const [small, large] = presentation.slides;
  // 154 × 104 mm with the bleed, then twice as much.
  expect(large!.texts[0]!.fontSize).toBeCloseTo(small!.texts[0]!.fontSize * 2, 6);
  const [slot] = large!.imageSlots;
  expect(slot!.photo?.id).toBe('wide');
  expect((2 * slot!.imageRect.width) / slot!.imageRect.height).toBeCloseTo(slot!.ratio, 3);
});
