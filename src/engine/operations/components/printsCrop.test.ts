/*
 * Checks where the photo slot of a print ends up, which part of the photo it shows and how the
 * paper is coloured, for the different crop types. Most cases build a sample print of 1800 by 1200
 * pixels, set the photo's size or turns, run a reset or a crop action and compare the slot in
 * fractions of the page. The photo's size comes from a mock, so no real picture is needed.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import { samplePrint } from './samplePrint';
import { ContentImageSizeActions } from './ContentImageSizeActions';
import { SinglePhotoSlideCropActions } from './SinglePhotoSlideCropActions';
import { SinglePhotoSlideCropUtil } from './SinglePhotoSlideCropUtil';

let photoSize: SizeLike | null;
beforeEach(() => {
  photoSize = { width: 4000, height: 3000 };
  // The function reads the variable at each call, so a case can still swap the size, or set it to
  // null, after this setup.
  vi.spyOn(LibraryActions, 'getPhotoData').mockImplementation(() => photoSize);
});
afterEach(() => vi.restoreAllMocks());

/**
 * Four decimals hide rounding noise but still tell apart places a pixel away from each other.
 */
const valuesOf = ({ x, y, width, height }: RectLike) => [x, y, width, height].map((value) => Number(value.toFixed(4)));

const lying: SizeLike = { width: 4000, height: 3000 };
const upright: SizeLike = { width: 3000, height: 4000 };

describe('a print', () => {
  // An empty value and an unknown one both fall back to filling the print. The last name contains
  // two types, and the polaroid wins because it is looked for first.
  test.each([
    ['', 'photo_fill_to_print'],
    ['glossy', 'photo_fill_to_print'],
    ['polaroid', 'polaroid'],
    ['photo_fill_with_frame_white', 'photo_fill_with_frame'],
    ['photo_fit_to_print_polaroid', 'polaroid'],
  ])('whose value is "%s" has the crop type %s', (name, type) => {
    const { segments } = samplePrint(name);
    expect(SinglePhotoSlideCropUtil.getCropType(segments.presentation.slides.get(0)!, segments)).toBe(type);
  });

  // An upright 3:4 photo fits as 900 by 1200 pixels, half the width with a quarter on either side.
  // The default frame is 50 pixels: 50 / 1800 = 0.0278 and 50 / 1200 = 0.0417. A frame of 60 mm is
  // 600 pixels, half the height, so the slot stays as it was. The polaroid's left edge is 0.7 /
  // 10.2 = 0.0686.
  test.each<[string, Record<string, string>, SizeLike, Partial<ContentImageData>, number[]]>([
    ['photo_fill_to_print', {}, lying, {}, [0, 0, 1, 1]],
    ['photo_fit_to_print', {}, upright, {}, [0.25, 0, 0.5, 1]],
    ['photo_fit_to_print', {}, lying, { imageRotated: 1 }, [0.25, 0, 0.5, 1]],
    ['photo_fill_with_frame', {}, lying, {}, [0.0278, 0.0417, 0.9444, 0.9167]],
    ['photo_fill_with_frame', { frame_width: '10%' }, lying, {}, [0.0667, 0.1, 0.8667, 0.8]],
    ['photo_fill_with_frame', { frame_width: '12.5%' }, lying, {}, [0.08, 0.12, 0.84, 0.76]],
    ['photo_fill_with_frame', { frame_width: 'wide' }, lying, {}, [0, 0, 1, 1]],
    ['photo_fill_with_frame', { frame_width: '60' }, lying, {}, [0, 0, 1, 1]],
    ['polaroid', {}, lying, {}, [0.0686, 0.0551, 0.8627, 0.6929]],
  ])('of the type %s with %o holds a new photo in its place, in its shape', (type, fields, size, turns, place) => {
    const { segments, photo } = samplePrint(type, fields);
    photoSize = size;
    Object.assign(photo, turns);
    ContentImageSizeActions.resetImageToFillComp(photo, segments);
    expect(valuesOf(photo)).toEqual(place);

    const { width, height } = photo.imageRect;
    // A quarter turn swaps the sides of the photo as seen in the slot.
    const shown = photo.imageRotated ? { width: size.height, height: size.width } : size;
    // The crop spans the photo fully in at least one direction, and its shape in photo pixels
    // matches the slot's in page pixels, so nothing is stretched.
    expect(Math.max(width, height)).toBeCloseTo(1);
    expect((width * shown.width) / (height * shown.height)).toBeCloseTo((photo.width * 1800) / (photo.height * 1200));
  });

  test('that lies turned on its page keeps the photo’s shape', () => {
    const { segments, photo } = samplePrint('photo_fit_to_print');
    photo.orientation = 1;
    SinglePhotoSlideCropActions.applyCropOnNewOrResetImage(photo, null, segments);
    // The turned print sees a page of 1200 by 1800 and a photo of 3:4, which fits as 1200 by 1600.
    // Turned back to the page, that is 1600 by 1200: a width of 0.8889 with 0.0556 on either side.
    expect(valuesOf(photo)).toEqual([0.0556, 0, 0.8889, 1]);
  });

  test.each([true, false])('has the paper painted in the colour of its crop type (new: %s)', (isNew) => {
    const colorOf = (type: string, fields: Record<string, string>) => {
      const { segments, photo } = samplePrint(type, fields);
      if (isNew) SinglePhotoSlideCropActions.applyCropOnNewOrResetImage(photo, null, segments);
      else SinglePhotoSlideCropActions.applyCropWhenChangingExistingImage(photo, lying, segments);
      return segments.presentation.slides.get(0)!.background.primary.backgroundColor;
    };
    // The two colours differ, so a type that reads the wrong field is noticed. The polaroid is
    // given neither and gets the white default.
    const colors = { bg_color: '#112233', frame_color: '#000000' };
    expect(colorOf('photo_fit_to_print', colors)).toBe(0x112233);
    expect(colorOf('photo_fill_with_frame', colors)).toBe(0);
    expect(colorOf('polaroid', {})).toBe(0xffffff);
  });

  test('keeps the part of the photo that was chosen when its crop type changes', () => {
    const { segments, photo } = samplePrint('polaroid');
    // This crop is 1200 by 800 photo pixels, the 3:2 shape of the whole page, with its centre at
    // 0.55 and 0.533.
    photo.imageRect = new AFRect(0.4, 0.4, 0.3, 0.2667);
    SinglePhotoSlideCropActions.applyCropWhenChangingExistingImage(photo, { width: 1800, height: 1200 }, segments);
    expect(valuesOf(photo)).toEqual([0.0686, 0.0551, 0.8627, 0.6929]);
    const { x, y, width, height } = photo.imageRect;
    // The centre stays where it was while the crop takes the shape of the new window.
    expect([x + width / 2, y + height / 2].map((value) => value.toFixed(3))).toEqual(['0.550', '0.533']);
    expect((width * 4000) / (height * 3000)).toBeCloseTo((0.8627 * 1800) / (0.6929 * 1200), 3);
  });

  test('whose photo is not there yet stays as it is', () => {
    const { segments, photo } = samplePrint('polaroid');
    photoSize = null;
    ContentImageSizeActions.resetImageToFillComp(photo, segments);
    // The sample starts with a slot that fills the page; a polaroid window would have moved it.
    expect(valuesOf(photo)).toEqual([0, 0, 1, 1]);
  });

  test('that belongs to no combination fails with what is needed to find it', () => {
    const { segments, photo } = samplePrint('polaroid');
    // Reading the crop type now throws, and the action wraps that error with the ids of the photo,
    // its slot and the slide.
    segments.project.params.clear();
    expect(() => ContentImageSizeActions.resetImageToFillComp(photo, segments)).toThrow(
      expect.objectContaining({
        message: 'SinglePhotoSlideCropActions.applyCropOnNewOrResetImage itemId=photo',
        level: 'warning',
        extra: { itemId: 'photo', compId: photo.id, slideId: 'slide0' },
      }),
    );
  });
});
